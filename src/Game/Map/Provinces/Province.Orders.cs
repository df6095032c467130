using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Map;

/// <summary>What becomes of orders when their province is lost. Those that only wait are paid back.</summary>
public sealed partial class Province
{
    private static readonly LocalizedText _ordersEnded = new("province.ordersEnded");
    private static readonly LocalizedText _paidBack = new("province.paidBack");

    /// <summary>An enemy has taken the province: all work ends. What is finished stays.</summary>
    internal void ChackBuildingsAndDestroy() => CallOff(slot => slot.IsOrdered);

    /// <summary>
    /// Another country is about to get the province, and with it the building site. Units that are being raised stay with
    /// the army that they belong to; warheads belong to none yet.
    /// </summary>
    internal void EndOrders()
    {
        CallOff(slot => slot.BuildingSlotState == BuildingSlotState.BuildQueue || slot is ProvinceArmySlot { IsOrdered: true, Army: null });
        foreach (var slot in _provinceArmySlots)
            slot.LetGo();
    }

    private void CallOff(Func<ProvinceSlot, bool> ends)
    {
        var slots = _provinceBuildingSlots.Concat<ProvinceSlot>(_provinceArmySlots).Where(ends).ToList();
        if (slots.Count == 0)
            return;
        var names = slots.ConvertAll(slot => slot.NameOfOrder);
        var refund = slots.Where(slot => slot.BuildingSlotState == BuildingSlotState.BuildQueue)
            .SelectMany(slot => slot.Paid)
            .Where(part => part.currentValue > 0)
            .GroupBy(part => part.resourceType, (resource, parts) => ResourceValueSimple.Of(resource, parts.Sum(part => part.currentValue)))
            .ToList();
        // Else a slot that is cleared would start the next in line.
        provinceBuildingQueue.Clear();
        provinceArmiesQueue.Clear();
        foreach (var slot in slots)
            slot.CallOff();
        ownerCountry?.countryEconomy.Receive(refund);
        if (!isBot)
            TellOfLostOrders(names, refund);
    }

    private void TellOfLostOrders(List<LocalizedText> orders, List<ResourceValueSimple> refund)
    {
        var game = Game!;
        var language = game.GameData.gameLanguage;
        var news = string.Format(_ordersEnded[language], Texts.Name(name), string.Join(Texts.Comma, orders.Select(order => order[language])));
        if (refund.Count > 0)
            news += " " + string.Format(_paidBack[language], string.Join(Texts.Comma, refund.Select(part => $"{game.StaticData.GetResourceName(part.resourceType)} {Figures.Short(part.currentValue)}")));
        game.Messeges.CreateMassege(MessegeType.Building, countryIndex, 0, news, noFromCountryName: true);
    }
}
