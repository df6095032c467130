using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Ui;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Desktop.Tests.Ui;

/// <summary>Units are painted while their window is open already.</summary>
public sealed class UnitSceneTests : WindowTest
{
    private readonly UnitScene _scene = new() { Width = 160, Height = 100 };

    public UnitSceneTests()
    {
        AllServices.Container.RegisterSingle<IStaticDataService>(StaticDataService.LoadAll());
        Window.Layer.Children.Add(_scene);
    }

    [AvaloniaFact]
    public void Who_is_replaced_while_he_is_painted_does_not_come_back()
    {
        var tank = Show("Leopard1");
        var ship = Show("Akula");
        Assert.NotEqual(tank, ship);

        // Another size, so that it has to be painted again.
        _scene.Width = 161;
        _scene.Shows = Unit("Leopard1");
        Window.UpdateLayout();
        _scene.Width = 160;
        Assert.Equal(ship, Show("Akula"));
    }

    private static Sprite Unit(string key) => new(SpriteCategory.Unit, key);

    private byte[] Show(string key)
    {
        _scene.Shows = Unit(key);
        Run(0.05);
        RunUntil(() => Window.Layer.IsSettled);
        Run(0.05);
        var picture = Window.CaptureRenderedFrame()!;
        using var pixels = picture.Lock();
        var bytes = new byte[pixels.RowBytes * pixels.Size.Height];
        System.Runtime.InteropServices.Marshal.Copy(pixels.Address, bytes, 0, bytes.Length);
        return bytes;
    }
}
