/*
 * Puts together the hero, enemies, loot, marked places and cameras, and holds the helpers Put,
 * Camera and Say that the effects use as well. Put makes a body with a Look, and each template
 * then adds components and hands them what they need from one another. Things that need the hero
 * look for him when they are made, and a new hero hands himself to those already there. Loot and
 * its counter work together through the WorldData they are both given.
 */
using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Puts together what stands on the field.</summary>
internal static partial class Templates
{
    private const float FallHeight = 6;

    private static readonly Rgba32 _gold = new(227, 168, 87);
    private static readonly Rgba32 _red = new(229, 128, 111);
    private static readonly Rgba32 _green = new(124, 197, 150);
    private static readonly Rgba32 _blue = new(91, 117, 144);

    /// <summary>The record of a hero who has not lived yet.</summary>
    public static PlayerProgress NewProgress() => new()
    {
        HeroState = new State { CurrentHP = 100, MaxHP = 100 },
        HeroStats = new Stats { Damage = 30, DamageRadius = 1 },
        WorldData = new WorldData { LootData = new LootData() },
    };

    public static void Hero(Vector3 place)
    {
        // The height of the place is replaced, not added to: he starts at 6 and HeroMove lets him
        // fall.
        var body = Put("Hero", place with { Y = FallHeight }, _gold, look => look.HasFront = true);
        body.IsSolid = true;
        var hero = body.Owner;
        hero.AddComponent<CharacterController>();
        hero.AddComponent<Animator>();
        var animator = hero.AddComponent<HeroAnimator>();
        hero.AddComponent<HeroMove>();
        hero.AddComponent<HeroAttack>();
        var health = hero.AddComponent<HeroHealth>();
        hero.AddComponent<HeroDeath>(death => death.DeathFx = Sparks);
        body.Say(() => $"{animator.State}, {health.Current} of {health.Max}");
        // Runs after all components are added, so that none is missed. Each reader gets a fresh
        // record, since HeroHealth keeps the State it is given and two heroes would otherwise
        // share their hit points. The record names no place, so HeroMove leaves him in the air.
        foreach (var reader in hero.ComponentsInChildren<ISavedProgressReader>())
            reader.LoadProgress(NewProgress());
        // For those put here before him; an enemy made later looks for the hero itself.
        foreach (var follow in Field.Current.All<Follow>())
            follow.Construct(body);
        // Only the first such camera turns to him, and it leaves an earlier hero for the new one.
        Field.Current.All<CameraFollow>().FirstOrDefault()?.Follow(body);
    }

    public static void Enemy(Vector3 place)
    {
        var body = Put("Enemy", place, _red, look => look.HasFront = true);
        var enemy = body.Owner;
        // HeroAttack looks for IHealth on the parent of the body it hits, so the hit box must hang
        // directly below the enemy.
        var hitBox = body.Carry("Hit box", body.Radius);
        (hitBox.IsSolid, hitBox.IsHittable) = (true, true);
        var sight = body.Carry("Sight", 4);
        sight.Owner.AddComponent<Look>(look => (look.IsRing, look.Colour) = (true, _red with { a = 90 }));

        enemy.AddComponent<Animator>();
        enemy.AddComponent<NavigationAgent>();
        var legs = enemy.AddComponent<AnimateAlongAgent>();
        var health = enemy.AddComponent<EnemyHealth>(health => health.Current = health.Max = 100);
        var walk = enemy.AddComponent<AgentMoveToPlayer>();
        var turn = enemy.AddComponent<RotateToHero>();
        enemy.AddComponent<Aggro>(aggro =>
        {
            // The observer measures by the body of its own owner. On the sight it reports whoever
            // comes within 4; on the enemy it would use the enemy's own, other radius.
            aggro.TriggerObserver = sight.Owner.AddComponent<TriggerObserver>();
            aggro.Follow = walk;
            aggro.Cooldown = 2;
        });
        body.Say(() => $"{(legs.ShouldMove ? "Walks" : "Stands")}, {health.Current} of {health.Max}");
        // Null while no hero stands on the field.
        var hero = Field.Current.All<HeroMove>().FirstOrDefault()?.Body;
        walk.Construct(hero);
        turn.Construct(hero);
    }

    public static void Loot(Vector3 place, WorldData worldData)
    {
        // This body has no Look. What is seen hangs below it in two parts, so that LootPiece can
        // switch the skull off and the pop-up on while the body itself lives on.
        var body = Field.Current.Put("Loot", place, 0.4f);
        var skull = body.Carry("Skull", 0.4f).Owner;
        skull.AddComponent<Look>(look => (look.Colour, look.HasFront, look.Text) = (new Rgba32(232, 211, 107), true, () => body.Name));
        skull.AddComponent<EndlessRotation>(rotation => rotation.Speed = 90);
        var popUp = body.Carry("Pop-up", 0.2f, new Vector3(0, 3, 0)).Owner;
        popUp.AddComponent<Look>(look => look.Colour = _green);
        popUp.SetActive(false);

        var loot = body.Owner;
        loot.AddComponent<TriggerObserver>();
        // The id must exist before LootPiece reads it at its start, since the piece is saved under
        // it.
        loot.AddComponent<UniqueId>().GenerateId();
        var spawner = loot.AddComponent<LootSpawner>();
        // The upper end is left out, so a piece is worth 1 to 9.
        spawner.SetLootValue(1, 10);
        var piece = loot.AddComponent<LootPiece>(piece => (piece.Skull, piece.PickupPopup, piece.PickupFx) = (skull, popUp, Sparks));
        piece.Construct(worldData);
        piece.Initialize(spawner.GenerateLoot());
    }

    public static void LootCounter(Vector3 place, WorldData worldData)
    {
        var body = Put("Loot counter", place, _blue);
        var counter = body.Owner.AddComponent<LootCounter>();
        // Given the same WorldData as the loot, it hears of each find.
        counter.Construct(worldData);
        body.Say(() => $"Found: {counter.Counter}");
    }

    public static void SpawnPoint(Vector3 place)
    {
        var body = Put("Spawn point", place, _red, look => look.IsRing = true);
        var id = body.Owner.AddComponent<UniqueId>();
        id.GenerateId();
        var marker = body.Owner.AddComponent<SpawnMarker>();
        // The id is copied here, so it has to be generated first; one generated later would not
        // reach the point.
        var point = body.Owner.AddComponent<SpawnPoint>(point => (point.Id, point.MonsterTypeId) = (id.Id, marker.MonsterTypeId));
        body.Say(() => point.IsSlain ? "Spawn point, slain" : $"Spawn point, {point.MonsterTypeId}");
    }

    public static void SaveTrigger(Vector3 place)
    {
        var body = Put("Save trigger", place, new Rgba32(30, 200, 30, 130));
        // This is also how near somebody must come, as the TriggerObserver uses the radius of the
        // body.
        body.Radius = 1;
        body.Owner.AddComponent<TriggerObserver>();
        body.Owner.AddComponent<SaveTrigger>();
    }

    public static void FollowingCamera(Vector3 place)
    {
        var camera = Camera("Camera", place).Owner.AddComponent<CameraFollow>(camera =>
            (camera.RotationAngleX, camera.Distance, camera.OffsetY) = (35, 5, 0.5f));
        // With no hero yet, the camera stands still until Hero finds it.
        if (Field.Current.All<HeroMove>().FirstOrDefault() is { } hero)
            camera.Follow(hero.Body);
    }

    private static Body Camera(string name, Vector3 place)
    {
        var body = Put(name, place, _blue, look => look.HasFront = true);
        body.Radius = 0.3f;
        return body;
    }

    private static Body Put(string name, Vector3 place, Rgba32 colour, Action<Look>? paint = null)
    {
        var body = Field.Current.Put(name, place);
        var look = body.Owner.AddComponent<Look>();
        look.Colour = colour;
        look.Text = () => name;
        // Runs last, so a caller's paint can replace the colour and the text set above.
        paint?.Invoke(look);
        return body;
    }

    /// <summary>
    /// Replaces the name that Put wrote. The body must have a Look, which one taken straight from
    /// the field lacks.
    /// </summary>
    private static void Say(this Body body, Func<string> text) => body.Owner.GetComponent<Look>()!.Text = text;
}
