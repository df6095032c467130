namespace Kestrava.Game.Core;

public enum SpriteCategory
{
    Flag,
    Person,
    Unit,
    UI,
}

/// <summary>A picture as the rules know it. Its pixels belong to the window.</summary>
public sealed record Sprite(SpriteCategory Category, string Key, int Width = 0, int Height = 0)
{
    /// <summary>The file of a picture that the player has brought in; the others ship with the game.</summary>
    public string? File { get; init; }

    /// <summary>When the file was written: tells the picture from an earlier one of the same name.</summary>
    public long FileTime { get; init; }

    /// <summary>The picture of the game that a view calls by its name, such as "UI/resource_money".</summary>
    public static Sprite Parse(string name)
    {
        var parts = name.Split('/');
        return new Sprite(Enum.Parse<SpriteCategory>(parts[0]), parts[1]);
    }

    public static Sprite OfFile(SpriteCategory category, string key, int width, int height, string file) =>
        new(category, key, width, height) { File = file, FileTime = System.IO.File.GetLastWriteTimeUtc(file).Ticks };

    public override string ToString() => $"{Category}/{Key}";
}
