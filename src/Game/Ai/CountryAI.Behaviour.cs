namespace Kestrava.Game.Ai;

/// <summary>What the country does when it acts, in peace and at war.</summary>
public sealed partial class CountryAI
{
    // Kept for the country's whole life: a behaviour remembers what it did before it was left.
    private readonly CountryBeheviourPeace _peace = new();
    private readonly CountryBeheviourWar _war = new();
    private readonly CountryBehaviourRebel _rebel = new();

    private ICountryBehaviour? _currentBehaviour;
    private bool _isWar;

    /// <summary>Setting it enters the behaviour anew, even if the value stays. Rebels fight in any case.</summary>
    public bool IsWar
    {
        get => _isWar;
        set
        {
            if (_isWar && !value)
                PeaceMonthCounter = 1;
            else if (!_isWar && value)
                WarMonthCounter = 1;
            _isWar = value;
            if (!isRebel)
                SetBehaviour(value ? _war : _peace);
        }
    }

    public void SetBehaviourByDefault() => SetBehaviour(isRebel ? _rebel : _peace);

    private void SetBehaviour(ICountryBehaviour? behaviour)
    {
        _currentBehaviour?.Exit();
        _currentBehaviour = behaviour;
        behaviour?.Enter(this, _world);
    }
}
