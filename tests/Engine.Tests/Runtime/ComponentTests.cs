/*
 * Steps the game loop by hand and checks when components get their hooks, what a failure does to
 * the others and what a change of scene leaves alive. Probe writes down each hook as it comes, so
 * a test can compare whole sequences; Failing throws in every frame. EngineTest resets the loop
 * around each test, so no object of another test takes part.
 */
namespace Kestrava.Engine.Tests;

public sealed class ComponentTests : EngineTest
{
    [Fact]
    public void Hooks_come_in_their_order_and_the_first_frame_waits_for_the_first_activity()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        // The setup action runs before OnCreated, or the label would be missing from the first
        // call. The parent is inactive, so creation happens at once but enabling waits.
        var probe = new SceneObject("child", parent).AddComponent<Probe>(component => component.Label = "p");
        GameLoop.Step();
        Assert.Equal(["created p"], probe.Calls);

        parent.SetActive(true);
        Assert.Equal(["created p", "enabled"], probe.Calls);
        GameLoop.Step();
        GameLoop.Step();
        // Off and on again brings disabled and enabled, but no second started: that hook comes
        // once, before the first frame.
        parent.SetActive(false);
        parent.SetActive(true);
        GameLoop.Step();
        // An active component is disabled before it is destroyed, and the child goes with its
        // parent.
        parent.Destroy();
        GameLoop.Step();

        Assert.Equal(
            ["created p", "enabled", "started", "frame", "frame", "disabled", "enabled", "frame", "disabled", "destroyed"],
            probe.Calls);
        Assert.False(probe.IsAlive);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void A_component_that_fails_does_not_stop_the_others()
    {
        new SceneObject("bad").AddComponent<Failing>();
        var probe = new SceneObject("good").AddComponent<Probe>();
        GameLoop.Step();
        Assert.Contains("frame", probe.Calls);
        // One step, one failing frame, hence exactly one error.
        ExpectErrors("bad frame");
    }

    [Fact]
    public void A_new_scene_replaces_all_but_what_survives()
    {
        var kept = new SceneObject("kept");
        Scenes.KeepAcrossScenes(kept);
        var probe = new SceneObject("old").AddComponent<Probe>();
        Scenes.Define("next", () => new SceneObject("new"));

        var isLoaded = false;
        Scenes.Load("next", () => isLoaded = true);
        // Load only asks for the change; scene and callback come with the steps that follow.
        Assert.False(isLoaded);
        GameLoop.Step();
        GameLoop.Step();

        Assert.True(isLoaded);
        Assert.Equal("next", Scenes.ActiveName);
        Assert.False(probe.IsAlive);
        Assert.Equal(["kept", "new"], Scenes.Roots.Select(root => root.Name));
    }

    private sealed class Probe : Component
    {
        public List<string> Calls { get; } = [];

        public string Label { get; set; } = "";

        /// <summary>
        /// Trim drops the blank that an empty label would leave.
        /// </summary>
        protected override void OnCreated() => Calls.Add($"created {Label}".Trim());

        protected override void OnEnabled() => Calls.Add("enabled");

        protected override void OnStarted() => Calls.Add("started");

        protected override void OnFrame() => Calls.Add("frame");

        protected override void OnDisabled() => Calls.Add("disabled");

        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    private sealed class Failing : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("bad frame");
    }
}
