using Kestrava.Engine.Geography;

namespace Kestrava.Engine.Tests.Geography;

/// <summary>
/// Draws made-up worlds: each letter is a square province of five degrees, named by it, and a dot is sea.
/// The first row lies in the north, the left lower corner at longitude 0 and latitude 0.
/// </summary>
public static class TinyWorld
{
    private const double Size = 5;

    public static World Draw(params string[] rows) => Plan(rows).Build();

    public static WorldBuilder Plan(params string[] rows)
    {
        var builder = new WorldBuilder();
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < rows[row].Length; column++)
            {
                if (rows[row][column] != '.')
                    builder.AddProvince(Square(rows[row][column], column, rows.Length - 1 - row));
            }
        }
        return builder;
    }

    public static MapPoint At(double column, double row) => MapPoint.FromDegrees(column * Size, row * Size);

    private static ProvincePlan Square(char name, int column, int row) => new()
    {
        Name = name.ToString(),
        Polygons = [new Polygon([At(column, row), At(column + 1, row), At(column + 1, row + 1), At(column, row + 1)], [])],
        Centre = At(column + 0.5, row + 0.5),
        InnerRadius = (float)(Size / 360 / 2),
    };
}
