/*
 * Sets the camera's centre anew in each frame from the clock, so that the view keeps moving around
 * WindowFrames.Middle.
 */
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Benchmarks;

/// <summary>Moves the camera in a slow circle.</summary>
internal sealed class MapTour : Component
{
    protected override void OnFrame()
    {
        var camera = WorldMap.Current!.Camera;
        // One round takes 2π / 0.8, about 7.85 on the clock.
        var (sin, cos) = Math.SinCos(Clock.RealTime * 0.8);
        // The reach follows the zoom, so the motion looks equally wide at any zoom: 0.2 gives 0.04
        // up and down, and half of that sideways.
        var reach = camera.Zoom * 0.2f;
        camera.Centre = new MapPoint(WindowFrames.Middle.X + (float)cos * reach / 2, WindowFrames.Middle.Y + (float)sin * reach);
    }
}
