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
    public override string ToString() => $"{Category}/{Key}";
}
