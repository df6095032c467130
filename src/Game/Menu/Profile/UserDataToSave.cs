namespace Kestrava.Game.Menu;

/// <summary>The player's record in the database.</summary>
public sealed class UserDataToSave
{
    public string userName = "";
    public string userEmail = "";
    public int xP;

    // Of a purchase with real money; there has been none.
    public bool isBuyer;
    public PurchaseData purchaseData = new();
}

public sealed class PurchaseData
{
    public int day;
    public int month;
    public int year;
}
