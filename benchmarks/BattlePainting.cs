/*
 * Runs a sample fight without a window and times its two kinds of painting. The land is built into
 * a stage that is kept, and each frame is then recorded over that stage and drawn to a surface of
 * the chosen height. The frame needs the stage, so the land has to be painted first.
 */
using Avalonia;
using Avalonia.Headless;
using BenchmarkDotNet.Attributes;
using Kestrava.Desktop;
using Kestrava.Desktop.Tactical;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Game.Tactical;
using SkiaSharp;

namespace Kestrava.Benchmarks;

/// <summary>What a battle costs in each frame, with about six shots in the air, and its land once for each size. A frame has 16 ms for everything.</summary>
public class BattlePainting
{
    private readonly BoardPainter _painter = new();
    private Terrain _terrain = null!;
    private Stage? _stage;
    private BattleReader _reader = null!;
    private SKSurface _surface = null!;
    private SKSize _size;

    [Params(720, 1080)]
    public int Height { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        AppBuilder.Configure<App>().UseSkia().UseHarfBuzz().UseHeadless(new()).SetupWithoutStarting();
        Exhibits.Open("battle");
        Scenes.Find<SampleFight>()!.SecondsBetweenShots = 0.1f;
        var grid = Scenes.Find<CellGrid>()!;
        _reader = new BattleReader(grid);
        var plan = BattleReader.PlanOf(grid);
        _terrain = new Terrain(plan, hasDunes: false, SKRect.Inflate(plan.Field, 40, 40));
        // The fight runs for 200 steps first, so that measuring starts in the middle of the
        // shooting.
        for (var i = 0; i < 200; i++)
            GameLoop.Step();
        // This is whole-number arithmetic: 720 gives 1280 and 1080 gives 1920, but a height not
        // divisible by 9 can lose a fraction.
        _size = new SKSize(Height * 16 / 9, Height);
        _surface = SKSurface.Create(new SKImageInfo((int)_size.Width, Height, SKColorType.Bgra8888));
        PaintLand();
    }

    [Benchmark]
    public void PaintLand()
    {
        // Each call replaces the stage, so the previous one is released first; on the first call
        // there is none.
        _stage?.Dispose();
        _stage = Stage.Build(_terrain, Landscape.Green, _terrain.Plan.Field, _size.Width / _terrain.Plan.Field.Width, _reader.Read(null).Units);
    }

    [Benchmark]
    public void PaintFrame()
    {
        // The step belongs to the measured time, so the figure covers the rules of the fight as
        // well as its painting.
        GameLoop.Step();
        using var frame = _painter.Record(_stage!, _reader.Read(null), _stage!.Area, _size);
        _surface.Canvas.DrawPicture(frame);
    }
}
