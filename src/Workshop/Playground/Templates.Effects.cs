/*
 * Puts effects and small gadgets on the field: each method makes a body, adds the components that
 * drive it and links them to each other. Labels are functions, so they give the value of the
 * moment whenever they are read. The methods that take just a place fit the Action<Vector3> that
 * buttons, death and finds call.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

internal static partial class Templates
{
    public static void Lamp(Vector3 place)
    {
        var body = Put("Lamp", place, _gold);
        body.Radius = 0.2f;
        var light = body.Owner.AddComponent<Light>();
        body.Owner.AddComponent<RandomizedLight>(flicker => flicker.MinIntensity = 0.2f);
        body.Say(() => $"Lamp {light.Intensity:0.00}");
    }

    public static void Stripes(Vector3 place)
    {
        // One texture goes to both the look and the scroller, so what the one moves the other
        // shows.
        var texture = new Texture();
        var body = Put("Stripes", place, _blue, look => look.Texture = texture);
        body.Owner.AddComponent<ScrollingMaterialUVs>(scroll => (scroll.Material, scroll.ScrollX, scroll.ScrollY) = (texture, 0.5f, 0));
    }

    public static void Outlined(Vector3 place) => Put("Outline", place, _blue).Owner.AddComponent<OutlineScript>();

    public static void Shine(Vector3 place)
    {
        var body = Put("Shine", place, _gold);
        // Put has already added the Look, so it can be fetched here.
        body.Owner.AddComponent<ShineEffect>(shine => shine.TargetImage = body.Owner.GetComponent<Look>());
    }

    /// <summary>Sparks for a moment, as where somebody dies or finds something.</summary>
    public static void Sparks(Vector3 place) => Fountain("Sparks", place).AutoShutdownTime = 0.5f;

    /// <summary>Sparks until somebody ends them.</summary>
    public static void Fountain(Vector3 place) => Fountain("Fountain", place);

    public static void OrbitingCamera(Vector3 place)
    {
        var middle = Put("Middle", place, _blue);
        middle.Radius = 0.3f;
        // At 1.5 the camera stays clear of the middle, as the two radii make only 0.6.
        Camera("Camera", place).Owner.AddComponent<CameraOrbit>(orbit => (orbit.Target, orbit.Distance, orbit.OrbitSpeed) = (middle, 1.5f, 1));
    }

    public static void Switch(Vector3 place)
    {
        var button = Put("Switch", place, _gold);
        button.Say(() => "Click me");
        var lamp = button.Carry("Lamp", 0.4f, new Vector3(1.2f, 0, 0)).Owner;
        lamp.AddComponent<Look>(look => look.Colour = _green);
        // The toggle sits on the button, not on the lamp, so switching the lamp off does not take
        // the toggle along.
        button.Owner.AddComponent<ClickToToggleObject>(toggle => (toggle.ObjectP, toggle.ObjectToToggle) = (button, lamp));
    }

    public static void Balloon(Vector3 place)
    {
        var body = Put("Balloon", place, _green);
        body.IsSolid = true;
        body.Owner.AddComponent<RigidBody>();
        body.Owner.AddComponent<Move>();
        body.Say(() => $"Height {body.Position.Y:0.0}");
    }

    public static void Copier(Vector3 place)
    {
        var body = Put("Copier", place, _blue);
        // Coin is handed over as a method, to be called for a copy. The point is worked out once,
        // 1.5 beside the copier, and would not follow it.
        body.Owner.AddComponent<Instantinate>(copier => (copier.Template, copier.InstPoint) = (Coin, place + Vector3.UnitX * 1.5f));
    }

    public static void Bank(Vector3 place)
    {
        var body = Put("Bank", place, _gold);
        body.Owner.AddComponent<ArchTester>();
        // Within this class the bare name Bank means the method, so the type needs its namespace
        // before it.
        body.Say(() => Playground.Bank.IsInitialized ? $"{Playground.Bank.coins} coins, keys A and S" : "");
    }

    private static void Coin(Vector3 place) => Put("Copy", place, _gold).Radius = 0.3f;

    private static SpecialFXGraphic Fountain(string name, Vector3 place)
    {
        // Taken from the field directly and not through the helper Put, so it has no Look and only
        // the sparks are seen.
        var body = Field.Current.Put(name, place);
        var particles = body.Owner.AddComponent<ParticleSystem>();
        var effect = body.Owner.AddComponent<SpecialFXGraphic>();
        // Shutdown reaches only what is listed here; without it the sparks would have nobody to
        // stop them.
        effect.ParticleSystemsToTurnOffOnShutdown.Add(particles);
        return effect;
    }
}
