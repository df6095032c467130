namespace Kestrava.Game.Diplomacy;

public enum UltimatumStatus
{
    Active,
    Accepted,
    Rejected,
    Expired,
    Cancelled,
}

/// <summary>A demand of one country on another. Its months count like those of the calendar since the start of the game.</summary>
public sealed class UltimatumData
{
    public int id;
    public int createdMonth;
    public int deadlineMonth;
    public UltimatumStatus status;

    public bool IsActive => status == UltimatumStatus.Active;
}
