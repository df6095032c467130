using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>An entry of the message log as saved games keep it, in the language in which it was written.</summary>
[Sparse]
public sealed class MessegeSaveData
{
    public MessegeType messegeType;
    public int countryFromIndex;
    public int countryToIndex;
    public string text = "";

    // The countries may be gone, or have other flags by now.
    public string countryFromFlag = "";
    public string countryToFlag = "";
    public int year;
    public int month;
    public int day;

    /// <summary>The days that had passed since then.</summary>
    public int age;
    public bool isRead;

    /// <summary>The ultimatum that it told of; it has ended since.</summary>
    public int ultimatumId;

    /// <summary>Where it happened; 0 for what has no place.</summary>
    public int provinceIndex;
}
