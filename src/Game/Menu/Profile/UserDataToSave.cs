namespace Kestrava.Game.Menu.Profile;

/// <summary>The player's record in the database.</summary>
public sealed class UserDataToSave
{
    public string userName = "";
    public string userEmail = "";
    public int xP;
    public bool isBuyer;
    public PurchaseData? purchaseData;
}

public sealed class PurchaseData
{
    public int day;
    public int month;
    public int year;
}
