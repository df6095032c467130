using System.Collections.Concurrent;
using System.Numerics;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Workshop.Playground;

/// <summary>
/// The field with one of everything that can stand on it, and a list at its side that puts more there and calls what
/// nobody else does.
/// </summary>
public sealed partial class PlaygroundWindow : Component
{
    private const int LinesShown = 4;

    private readonly ConcurrentQueue<string> _news = [];
    private readonly PlayerProgress _progress = Templates.NewProgress();

    public Field Field { get; private set; } = null!;

    /// <summary>What can be put on the field.</summary>
    public IReadOnlyList<NamedButton> Things { get; private set; } = [];

    /// <summary>What can be asked of the things there.</summary>
    public IReadOnlyList<NamedButton> Calls { get; private set; } = [];

    public ScrollViewAdapter List { get; private set; } = null!;

    /// <summary>The end of the log.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<string> Lines { get; private set; } = [];

    protected override void OnCreated()
    {
        Log.Written += Note;
        Field = SceneObject.With<Field>(Owner);
        List = SceneObject.With<ScrollViewAdapter>(Owner);
        Things =
        [
            Thing("Lamp", -10, 6, Templates.Lamp),
            Thing("Stripes", -7, 6, Templates.Stripes),
            Thing("Outline", -4, 6, Templates.Outlined),
            Thing("Shine", -1, 6, Templates.Shine),
            Thing("Fountain", 2, 6, Templates.Fountain),
            Thing("Orbiter", -9, 2, Templates.OrbitingCamera),
            Thing("Follower", 0, -4, Templates.FollowingCamera),
            Thing("Hero", 0, 0, Templates.Hero),
            Thing("Enemy", 7, 1, Templates.Enemy),
            Thing("Loot", -3, -2, place => Templates.Loot(place, _progress.WorldData!)),
            Thing("Counter", -10, -2, place => Templates.LootCounter(place, _progress.WorldData!)),
            Thing("Save", -6, -2, Templates.SaveTrigger),
            Thing("Spawn", 10, -6, Templates.SpawnPoint),
            Thing("Balloon", 4, -6, Templates.Balloon),
            Thing("Copier", -9, -6, Templates.Copier),
            Thing("Switch", -4, -6, Templates.Switch),
            Thing("Bank", 7, -6, Templates.Bank),
        ];
        Calls =
        [
            Call<HeroAttack>("Hero attacks", Attack),
            Call<HeroHealth>("Hurt hero", health => health.TakeDamage(40)),
            Call<HeroAnimator>("Hero to idle", animator => animator.ResetToIdle()),
            Call<SpawnPoint>("Slay at spawns", point => point.Slay()),
            Call<SpecialFXGraphic>("End effects", effect => effect.Shutdown()),
            Call<ISavedProgress>("Save progress", saved => saved.UpdateProgress(_progress)),
            Call<ISavedProgressReader>("Load progress", reader => reader.LoadProgress(_progress)),
            new NamedButton("Canada's list", SceneObject.With<OpenWindowButton>(Owner).Button),
        ];
    }

    protected override void OnFrame()
    {
        List<string> lines = [];
        while (_news.TryDequeue(out var line))
            lines.Add(line);
        if (lines.Count > 0)
            Lines = [.. Lines.Concat(lines).TakeLast(LinesShown)];
    }

    protected override void OnDestroyed() => Log.Written -= Note;

    /// <summary>Puts the first one at its own place; the button puts others at the mark.</summary>
    private NamedButton Thing(string name, float x, float z, Action<Vector3> put)
    {
        put(new Vector3(x, 0, z));
        return new NamedButton(name, new AnimatedButton(this, () => put(Field.Mark)));
    }

    private NamedButton Call<T>(string name, Action<T> call) where T : class => new(name, new AnimatedButton(this, () =>
    {
        foreach (var called in Field.All<T>())
            call(called);
    }));

    /// <summary>The model's blow would lead to the real one.</summary>
    private static void Attack(HeroAttack attack)
    {
        if (!attack.IsOn)
            return;
        attack.Owner.GetComponent<HeroAnimator>()!.PlayAttack();
        attack.OnAttack();
    }

    // Other threads write to the log, too.
    private void Note(LogLevel level, string message) => _news.Enqueue(message);
}

public sealed record NamedButton(string Name, AnimatedButton Button);
