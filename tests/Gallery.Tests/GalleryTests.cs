using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Tests;
using Kestrava.Desktop.Ui.Gallery;

namespace Kestrava.Gallery.Tests;

public sealed class GalleryTests : WindowTest
{
    public static TheoryData<string> Names => [.. Exhibits.Names];

    /// <summary>Every view opens over its state without an error, and its picture is kept.</summary>
    [AvaloniaTheory]
    [MemberData(nameof(Names))]
    public void Opens(string exhibit)
    {
        Open(exhibit);

        TakePicture(exhibit);
        Assert.Contains(Window.Layer.TopDown, view => view.DataContext is not null);
    }
}
