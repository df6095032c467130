namespace Kestrava.Game.Core;

public enum GovernmentType
{
    Republic,
    ConstitutionalMonarchy,
    AbsoluteMonarchy,
    Kommunism,
    Theocracy,
    Dictatorship,
    Fascism,
    Anarchy,
}

public sealed class GovernmentConfig
{
    public GovernmentType governmentType;
    public LocalizedText typeNameArray;
    public LocalizedText typeInfoArray;
    public Sprite? typeImg;
    public List<ModificatorElement> modificatorElements = [];
}
