using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>How the map shows the army.</summary>
public abstract partial class ArmyBase
{
    private const float SecondsToReadLoss = 1.5f;
    private const float SecondsToReadDuration = 2.5f;
    private const float SecondsToReadDays = 2;
    private const float SecondsOfFire = 1;

    private static readonly LocalizedText _dayString = new("army.days");

    private ArmyPiece? _piece;
    private string _flagKey = "";
    private ArmyStaticData? _striker;
    private float _lastLoss;
    private double _lossShownUntil;
    private double _durationShownUntil;
    private int _days;
    private double _daysShownUntil;
    private double _firesUntil;

    /// <summary>The battle that it fights day by day.</summary>
    public AutoBattle? Battle { get; internal set; }

    /// <summary>The army that it flies to in order to bomb it.</summary>
    internal ArmyBase? Target { get; set; }

    public override ArmyPiece? Piece
    {
        get
        {
            if (Dominant is null)
                return null;
            // The player may give his country another flag at any time.
            if (_flagKey != Country.countryConfig.FlagKey)
                (_piece, _flagKey) = (null, Country.countryConfig.FlagKey);
            var piece = _piece ??= MakePiece(_striker ?? World.StaticData.GetUnitConfigByType(Dominant.armyUnit)!);
            return piece with
            {
                Sign = Sign,
                HasGeneral = Commander is not null,
                Progress = Progress,
                Standing = StandingTo(World.Player),
                IsSelected = IsSelected,
                Target = Target?.Successor,
                Foe = Battle?.FoeOf(this),
                Advantage = Battle is null ? 0 : Battle.armyA == this ? Battle.Advantage : 1 - Battle.Advantage,
                Losses = _lastLoss >= 1 && Clock.RealTime < _lossShownUntil ? (int)MathF.Ceiling(_lastLoss) : 0,
                Duration = Duration,
                IsFiring = Clock.RealTime < _firesUntil,
            };
        }
    }

    /// <summary>While a mixed army strikes, the model that does so stands for it; nothing for the one that it has most of.</summary>
    public void ShowStriker(ArmyUnit? model)
    {
        var isMixed = armyBaseUnits.Exists(unit => unit.armyUnit != armyBaseUnits[0].armyUnit);
        _striker = isMixed && model is { } striker ? World.StaticData.GetUnitConfigByType(striker) : null;
        _piece = null;
    }

    /// <summary>How far the army is with what it does, from 0 to 1.</summary>
    protected virtual float Progress => armyState switch
    {
        ArmyState.Construction => (float)_dayCounter / Math.Max(1, _dayCreation),
        _ when !isReadyToAttack => 1 - (float)(_finishReloadDay - _dayCounter) / ReloadPeriod,
        _ => 0,
    };

    /// <summary>The player sees and hears his army fire where he looks on.</summary>
    public void ShowFire()
    {
        if (isBot || !isVisibleInViewport || Dominant is not { } unit)
            return;
        _firesUntil = Clock.RealTime + SecondsOfFire;
        ClientMusicPlayer.PlayShootSound(unit.ArmyUnitType, unit.unitPeriod);
    }

    /// <summary>Tells for a moment how long what the army has begun will take.</summary>
    protected void ShowDays(int days) => (_days, _daysShownUntil) = (days, Clock.RealTime + SecondsToReadDays);

    /// <summary>
    /// How long the player's army still needs for its way, to be read for a moment after the order and while it is selected;
    /// or what else is to be read for a moment.
    /// </summary>
    private string? Duration => this switch
    {
        { isBot: false, IsMoving: true } when IsSelected || Clock.RealTime < _durationShownUntil =>
            WriteDays(Math.Max(1, (int)MathF.Ceiling(CalculateMoveDuration() * ShareAhead))),
        { IsMoving: false } when Clock.RealTime < _daysShownUntil => WriteDays(_days),
        _ => null,
    };

    private string WriteDays(int days) => _dayString.Count(days, World.GameData.gameLanguage);

    private ArmySign Sign => armyState switch
    {
        ArmyState.Move => ArmySign.Marches,
        ArmyState.Fight => ArmySign.Fights,
        ArmyState.Sediment => ArmySign.Occupies,
        ArmyState.Escape => ArmySign.Flees,
        ArmyState.Construction => ArmySign.IsBuilt,
        _ when !isReadyToAttack => ArmySign.Reloads,
        _ => isHasDesant ? ArmySign.Carries : ArmySign.None,
    };

    private Standing StandingTo(MapGameController player) => this switch
    {
        { isBot: false } => Standing.Own,
        _ when player.diplomaticReletions.IsWarWith(CountryIndex) => Standing.Enemy,
        // Rebels are at war with nobody by treaty.
        { Country.isRebel: true, Province: { } province } when province.countryIndex == player.CountryIndex => Standing.Enemy,
        _ when player.diplomaticReletions.IsAllianceWith(CountryIndex) => Standing.Ally,
        _ when player.diplomaticReletions.IsSatelliteRelationWith(CountryIndex) => Standing.Partner,
        _ when player.Neighbours.Contains(CountryIndex) => Standing.Neighbour,
        _ => Standing.Other,
    };

    private ArmyPiece MakePiece(ArmyStaticData model) => new(
        World.StaticData.GetImage(SpriteCategory.Flag, _flagKey) ?? new Sprite(SpriteCategory.Flag, ""),
        World.StaticData.GetImage(SpriteCategory.Unit, model.imageKey)!,
        armyBaseUnits.Count)
    {
        IsSeenFromAbove = armyTypeId == ArmyTypeId.Plane && model.armyUnitType != ArmyUnitType.Helicopter,
        Strength = GetArmyUnitHpMedium(),
    };

    /// <summary>Something that picture or country's sums tell of has changed.</summary>
    private void OnChanged()
    {
        _piece = null;
        Country.army.ForgetSums();
    }

    /// <summary>Armour keeps off a part of each hit, so what is shown is what is really gone.</summary>
    private void ShowLoss(float strengthBefore)
    {
        _lastLoss = strengthBefore - this.GetArmyUnitNumber();
        _lossShownUntil = Clock.RealTime + SecondsToReadLoss;
        OnChanged();
    }
}
