using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Online;

public sealed class CustomFlagTests : GameTest
{
    private (bool, string?) _answer;

    public CustomFlagTests() => StartToMenu();

    [Fact]
    public void A_picture_becomes_a_flag_that_is_there_at_the_next_start()
    {
        Pick("Avalon.PNG", TinyPicture.Png);

        Assert.Equal((true, "Avalon"), _answer);
        Assert.Equal(TinyPicture.Png, File.ReadAllBytes(Path.Combine(Folder, "CustomFlags", "Avalon.PNG")));
        Assert.NotNull(Get<IStaticDataService>().GetImage(SpriteCategory.Flag, "Avalon")!.File);
        GameLoop.Reset();
        StartToMenu();
        Assert.Contains(Get<IStaticDataService>().CustomFlags, flag => flag.Key == "Avalon");
    }

    [Fact]
    public void A_picture_of_a_known_name_replaces_the_earlier_one_at_once()
    {
        Pick("Avalon.jpg", TinyPicture.Png);
        var first = Shown("Avalon");
        Pick("Avalon.png", [.. TinyPicture.Png, 0]);

        Assert.Equal((true, "Avalon"), _answer);
        Assert.NotEqual(first, Shown("Avalon"));
        Assert.Single(Get<IStaticDataService>().CustomFlags);
        Assert.Equal("Avalon.png", Path.GetFileName(Assert.Single(Directory.GetFiles(Path.Combine(Folder, "CustomFlags")))));
    }

    [Fact]
    public void A_name_that_a_flag_of_the_game_bears_is_numbered()
    {
        Pick("no.png", TinyPicture.Png);
        Pick("no.png", TinyPicture.Png);
        Assert.Equal((true, "no_2"), _answer);
        Assert.NotNull(Shown("no_2").File);
        Assert.Single(Get<IStaticDataService>().CustomFlags);
    }

    [Fact]
    public void A_picture_that_would_unfold_to_gigabytes_is_refused()
    {
        var huge = TinyPicture.Png.ToArray();
        huge[18] = 0x20; // 8192 pixels wide
        Pick("Avalon.png", huge);
        Assert.Equal((false, null), _answer);
    }

    [Theory]
    [InlineData(512_000, true)]
    [InlineData(512_001, false)]
    public void A_file_may_be_large_but_not_larger(int size, bool isTaken)
    {
        Pick("Avalon.png", [.. TinyPicture.Png, .. new byte[size - TinyPicture.Png.Length]]);
        Assert.Equal((isTaken, isTaken ? "Avalon" : null), _answer);
    }

    [Fact]
    public void What_is_no_picture_or_was_not_chosen_changes_nothing()
    {
        Pick("Avalon.png", [1, 2, 3]);
        Assert.Equal((false, null), _answer);
        Pick("Avalon.png", null);
        Assert.Equal((false, null), _answer);
        Device.PickFile = (_, answer) => answer(null);
        Ask();
        Assert.Equal((false, null), _answer);
        Assert.Empty(Get<IStaticDataService>().CustomFlags);
    }

    private static Sprite Shown(string key) => Get<IStaticDataService>().GetImage(SpriteCategory.Flag, key)!;

    /// <summary>Chooses a file with the given content, or one that is gone again.</summary>
    private void Pick(string name, byte[]? content)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "Desktop")).FullName, name);
        File.Delete(path);
        if (content is not null)
            File.WriteAllBytes(path, content);
        Device.PickFile = (_, answer) => answer(path);
        Ask();
    }

    private void Ask()
    {
        _answer = (true, "nothing answered");
        Get<ISaveLoadService>().PickFlagImage((isTaken, key) => _answer = (isTaken, key));
    }
}
