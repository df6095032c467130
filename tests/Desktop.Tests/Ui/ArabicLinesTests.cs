using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Media;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class ArabicLinesTests
{
    [AvaloniaFact]
    public void A_line_that_fills_its_room_keeps_its_first_letter()
    {
        var block = new TextBlock { Text = "لك", FontSize = 40, Foreground = Brushes.White, TextWrapping = TextWrapping.Wrap };
        var window = new Window { Width = 200, Height = 200, FlowDirection = FlowDirection.RightToLeft, Background = Brushes.Black, Content = new Panel { Width = 150, Children = { block } } };
        window.Show();
        var word = block.DesiredSize.Width;
        block.Text = "لك لك";

        block.Width = Math.Ceiling(word);
        var full = CountLight(window);
        block.Width = Math.Ceiling(word) + 15;
        var easy = CountLight(window);

        window.Close();
        Assert.InRange(full, easy * 0.95, easy * 1.05);
    }

    private static double CountLight(Window window)
    {
        using var pixels = window.CaptureRenderedFrame()!.Lock();
        var bytes = new byte[pixels.RowBytes * pixels.Size.Height];
        System.Runtime.InteropServices.Marshal.Copy(pixels.Address, bytes, 0, bytes.Length);
        return bytes.Where((_, i) => i % 4 == 1).Sum(value => (double)value);
    }
}
