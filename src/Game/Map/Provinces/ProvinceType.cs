namespace Kestrava.Game.Map;

/// <summary>The nature of a province, which decides how many units it can raise. Saves keep the numbers.</summary>
public enum ProvinceType
{
    Econimical,
    Industrial,
    Plato,
    Mountain,
}
