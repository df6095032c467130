using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

public sealed class MessegesService : IMessegesService
{
    private readonly List<MessegeData> _messegeDatas = [];

    public IReadOnlyList<MessegeData> MessegeDataList => _messegeDatas;

    public void CreateMassege(
        MessegeType messegeType,
        int countryFromIndex,
        int countryToIndex,
        string messegeText,
        int moneyPropose,
        bool noFromCountryName,
        bool noToCountryName,
        int ultimatumId) =>
        _messegeDatas.Add(new MessegeData
        {
            messegeType = messegeType,
            countryFromIndex = countryFromIndex,
            countryToIndex = countryToIndex,
            messegeText = messegeText,
            moneyPropose = moneyPropose,
            ultimatumId = ultimatumId,
        });
}
