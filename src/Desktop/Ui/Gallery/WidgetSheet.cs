using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Every shared piece of windows at work, for whoever builds a window.</summary>
public sealed partial class WidgetSheet : Component
{
    private readonly EventList<float> _building = new();

    public WidgetSheet()
    {
        Hint = HintButton.Create(this, new LocalizedText("resource.Money"));
        Rows = new RowList<WidgetRow>(this);
        Modificators = new RowList<ModificatorSlotUI>(this);
        Rewards = new RowList<RewardedModificator>(this);
        Gift = new MoneySlider(amount => GiveButton!.Interactable = amount > 0);
        GiveButton = new AnimatedButton(this, () => Gift.Offer(Gift.Maximum - Gift.Amount)) { Interactable = false };
    }

    public AnimatedButton Hint { get; }

    public IReadOnlyList<ResourceSlotUI> Costs { get; } =
    [
        ResourceSlotUI.Of(CurrencyType.Money, 20),
        ResourceSlotUI.Of(CurrencyType.Gold, 30) with { IsShort = true },
        ResourceSlotUI.Of(CurrencyType.Power, 50).AsNeed(),
    ];

    public RowList<WidgetRow> Rows { get; }

    public RowList<ModificatorSlotUI> Modificators { get; }

    public RowList<RewardedModificator> Rewards { get; }

    public MoneySlider Gift { get; }

    public AnimatedButton GiveButton { get; }

    [ObservableProperty]
    public partial ProgressSlot? Progress { get; private set; }

    /// <summary>The number of the open tab.</summary>
    [ObservableProperty]
    public partial int OpenTab { get; set; }

    protected override void OnCreated()
    {
        Gift.Offer(1250);
        Gift.Value = 400;
        Rows.Fill([40f, 100, 160], (row, relation) => row.Init(relation, () => Rows.Selected = row));
        Rows.Selected = Rows[1];
        ModificatorSlotUI.ShowAll(Modificators, AllServices.Container.Get<IStaticDataService>().GovernmentConfigs[0].modificatorElements, isBuildingInfo: false);
        Rewards.Fill(Enum.GetValues<RewardType>(), (badge, type) => badge.Show(type, isReward: type != RewardType.Money, 1.5f));
        Progress = Owner.AddComponent<ProgressSlot>();
        Progress.Follow(_building, 0.42f, () => { });
    }
}

public sealed class WidgetRow : Row
{
    public float Relation { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(float relation, Action select)
    {
        Relation = relation;
        SelectButton = new AnimatedButton(this, select);
    }
}
