/*
 * Tries out the playground's components one at a time on a field that is made afresh for each
 * test. A test places bodies through Put or Add, sets up their components, lets game time pass
 * with Run or GameLoop.Step, and compares the outcome. Several tests rest on timing: their seconds
 * fall just before or just after a limit, so a changed duration can make a check meaningless.
 */
using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Workshop.Playground;

namespace Kestrava.Ui.Tests.Workshop;

public sealed class PlaygroundTests : GameTest
{
    private readonly Field _field;

    public PlaygroundTests() => _field = SceneObject.With<Field>();

    [Fact]
    public void Blows_stop_at_a_dead_hero_but_not_at_a_dead_enemy()
    {
        var (hero, enemy) = (Add<HeroHealth>(), Add<EnemyHealth>());
        var (heroNews, enemyNews) = (0, 0);
        // Set before the counters are attached, so this first change is not counted.
        hero.Current = enemy.Current = 50;
        hero.HealthChanged.Add(() => heroNews++);
        enemy.HealthChanged.Add(() => enemyNews++);

        // Setting the value it already has must not count as a change.
        hero.Current = 50;
        for (var blow = 0; blow < 3; blow++)
        {
            hero.TakeDamage(30);
            enemy.TakeDamage(30);
        }

        // The hero goes from 50 to 20 to -10 and then takes no more; the enemy takes the third
        // blow as well and ends at -40.
        Assert.Equal((-10, 2), (hero.Current, heroNews));
        Assert.Equal((-40, 3), (enemy.Current, enemyNews));
    }

    [Fact]
    public void A_blow_reaches_three_enemies_before_the_hero()
    {
        var hero = Put(Vector3.Zero).Owner;
        hero.AddComponent<CharacterController>();
        var attack = hero.AddComponent<HeroAttack>();
        attack.LoadProgress(new PlayerProgress { HeroStats = new Stats { Damage = 5, DamageRadius = 1 } });
        // One enemy stands five units off on the far side, four stand within reach.
        EnemyHealth[] enemies = [.. new[] { -5f, 1, 1, 1, 1 }.Select(MakeEnemy)];

        attack.OnAttack();

        // Health starts at 0 here, so one blow of 5 leaves -5. The last enemy is in reach too, but
        // three have been hit before it.
        Assert.Equal([0f, -5, -5, -5, 0], enemies.Select(enemy => enemy.Current));

        EnemyHealth MakeEnemy(float distance)
        {
            var enemy = Put(Vector3.UnitZ * distance);
            enemy.Carry("Hit box", 0.5f).IsSolid = true;
            // The body that can be hit is the child, while the health sits on its parent, so the
            // attack has to find its way from one to the other.
            enemy.Owner.Children[0].GetComponent<Body>()!.IsHittable = true;
            return enemy.Owner.AddComponent<EnemyHealth>();
        }
    }

    [Fact]
    public void An_enemy_forgets_who_has_been_gone_for_a_while()
    {
        var enemy = Put(Vector3.Zero).Owner;
        var follow = enemy.AddComponent<AgentMoveToPlayer>();
        enemy.AddComponent<Aggro>(aggro =>
        {
            aggro.TriggerObserver = enemy.AddComponent<TriggerObserver>();
            aggro.Follow = follow;
            aggro.Cooldown = 1;
        });
        var guest = Put(Vector3.UnitX * 9);
        guest.IsSolid = true;

        Assert.False(IsFollowedAfter(0.1f));
        guest.Position = Vector3.Zero;
        Assert.True(IsFollowedAfter(0.1f));
        guest.Position = Vector3.UnitX * 9;
        // The guest has left, but 0.8 seconds are less than the cooldown of 1.
        Assert.True(IsFollowedAfter(0.8f));
        guest.Position = Vector3.Zero;
        // Coming back must cancel the running cooldown; otherwise the enemy would stop 0.2 seconds
        // into this wait.
        Assert.True(IsFollowedAfter(2));
        guest.Position = Vector3.UnitX * 9;
        Assert.False(IsFollowedAfter(1.2f));

        bool IsFollowedAfter(float seconds)
        {
            Run(seconds);
            return follow.IsOn;
        }
    }

    [Fact]
    public void Loot_is_found_once()
    {
        var worldData = new WorldData();
        var loot = Put(Vector3.Zero).Owner;
        loot.AddComponent<UniqueId>().GenerateId();
        loot.AddComponent<TriggerObserver>();
        var piece = loot.AddComponent<LootPiece>();
        piece.Construct(worldData);
        piece.Initialize(new Loot { Value = 7 });
        Run(0.1f);
        // The entry goes into the world data handed to Construct, which is why the progress passed
        // here can be an empty one.
        piece.UpdateProgress(new PlayerProgress());
        Assert.Single(worldData.LootData!.LootPiecesOnScene!.Dictionary);

        // Two finders come one after the other, so loot that could be taken twice would give 14.
        for (var finder = 0; finder < 2; finder++)
        {
            Put(Vector3.Zero).IsSolid = true;
            Run(0.1f);
        }
        piece.UpdateProgress(new PlayerProgress());

        Assert.Equal(7, worldData.LootData.Collected);
        Assert.Empty(worldData.LootData.LootPiecesOnScene.Dictionary);
        Run(1.5f);
        Assert.False(loot.IsAlive);
    }

    [Fact]
    public void A_flickering_light_is_as_bright_as_the_mean_of_the_last_values()
    {
        Dice.Looks = new RandomSource(7);
        // The same seed yields the same draws, which lets the test foretell what the light gets.
        // Any further draw from Dice.Looks would shift the row.
        var expected = new RandomSource(7);
        int[] values = [.. Enumerable.Range(0, 20).Select(_ => (int)(expected.Range(1f, 3f) * 100))];
        var light = Add<Light>();
        light.Owner.AddComponent<RandomizedLight>(flicker => (flicker.MinIntensity, flicker.MaxIntensity, flicker.Smoothing) = (1, 3, 4));

        for (var frame = 0; frame < 16; frame++)
        {
            GameLoop.Step();
            // The window holds four values from the first frame on: frame 0 averages values 0 to
            // 3, frame 15 values 15 to 18. Values are whole hundredths, hence the division.
            Assert.Equal(values[frame..(frame + 4)].Average() / 100, light.Intensity, 0.0001);
        }
    }

    /// <summary>
    /// The end is in seconds, and null means that the effect stays. A shutdown at 1 with 0.5 to go
    /// ends at 1.5; with no such time set, the particles decide, and a negative one keeps the
    /// effect alive.
    /// </summary>
    [Theory]
    [InlineData(SpecialFXGraphic.Never, SpecialFXGraphic.Never, null)]
    [InlineData(1f, SpecialFXGraphic.Never, 2.2f)]
    [InlineData(1f, 0.5f, 1.5f)]
    [InlineData(1f, -2f, null)]
    public void An_effect_ends_after_its_time_or_its_last_spark(float shutdown, float selfDestruct, float? end)
    {
        var effect = Add<SpecialFXGraphic>();
        effect.ParticleSystemsToTurnOffOnShutdown.Add(effect.Owner.AddComponent<ParticleSystem>());
        (effect.AutoShutdownTime, effect.PostShutdownSelfDestructTime) = (shutdown, selfDestruct);

        Run((end ?? 5) - 0.1f);
        Assert.True(effect.IsAlive);
        // A second shutdown must not start the countdown again: at 1.4 seconds it would move the
        // end from 1.5 to 1.9, and the effect would still be there at the check.
        effect.Shutdown();
        Run(0.2f);
        Assert.Equal(end is null, effect.IsAlive);
    }

    [Fact]
    public void The_bank_keeps_its_coins_and_its_debts()
    {
        // The bank refuses coins until an ArchTester has started it.
        Assert.Throws<InvalidOperationException>(() => Bank.AddCoins(this, 1));
        Add<ArchTester>();
        GameLoop.Step();
        _field.PressKey('S');
        _field.PressKey('A');
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(-5, Bank.coins);

        // Writing and rereading the preferences makes the second tester start from what was
        // stored, not from what is in memory.
        Preferences.Flush();
        Preferences.Reload();
        Add<ArchTester>();
        GameLoop.Step();
        Assert.Equal(-5, Bank.coins);
    }

    [Theory]
    [InlineData("3", 3)]
    [InlineData("-3", 0)]
    [InlineData("three", 0)]
    public void The_list_is_as_long_as_the_number_asked_for(string count, int length)
    {
        var list = SceneObject.With<ScrollViewAdapter>();
        // This row has to go in each case, even when the count is negative or no number and the
        // new list is empty.
        list.Content.Append("old", (row, title) => row.Init(title, ""));
        list.CountText = count;
        list.UpdateItems();
        Run(1.1f);
        Assert.Equal(Enumerable.Range(0, length).Select(number => $"Item {number}"), list.Content.Select(row => row.TitleText));
    }

    private Body Put(Vector3 place) => _field.Put("Thing", place);

    private T Add<T>() where T : Component, new() => Put(Vector3.Zero).Owner.AddComponent<T>();
}
