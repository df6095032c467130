using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>One entry of the message log.</summary>
public sealed class MessegeData
{
    public MessegeType messegeType;
    public int countryFromIndex;
    public int countryToIndex;
    public string messegeText = "";

    /// <summary>An amount of money that the entry speaks of.</summary>
    public int moneyPropose;

    /// <summary>The ultimatum that the entry belongs to; 0 for none.</summary>
    public int ultimatumId;

    /// <summary>The player has opened it.</summary>
    public bool isRead;
}
