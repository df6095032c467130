namespace Kestrava.Game.Menu;

/// <summary>The player's record in the database.</summary>
public sealed class UserDataToSave
{
    public string userName = "";
    public int xP;
}
