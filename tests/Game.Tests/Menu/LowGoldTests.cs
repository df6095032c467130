using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Tests.Menu;

namespace Kestrava.Game.Tests.Menu;

public sealed class LowGoldTests : MenuTest
{
    private readonly MapGameController _game;

    public LowGoldTests()
    {
        _game = StartGame();
        HireForGold(MinistryType.FinanceMinistry);
    }

    [Fact]
    public void Ministers_paid_in_gold_leave_at_every_second_warning()
    {
        SetGold(2.01f);
        Player.ChangeGold(1, addOrMinus: false);
        Assert.False(MessageBox.IsActiveAndEnabled);

        Player.ChangeGold(0.01f, addOrMinus: false);
        AcceptWarning();
        Assert.True(_game.government.IsAnyMinister);

        Player.ChangeGold(50, addOrMinus: false);
        AcceptWarning();
        Assert.False(_game.government.IsAnyMinister);

        HireForGold(MinistryType.DefenceMinistry);
        Player.ChangeGold(50, addOrMinus: false);
        AcceptWarning();
        Assert.True(_game.government.IsAnyMinister);
    }

    [Fact]
    public void The_government_of_an_ended_game_warns_nobody()
    {
        LeaveGame(_game);
        Player.ChangeGold(50, addOrMinus: false);
        Assert.False(MessageBox.IsActiveAndEnabled);
    }

    private static void AcceptWarning()
    {
        Assert.True(MessageBox.IsActiveAndEnabled);
        Press(MessageBox.AcceptButton!);
        Run(1);
    }

    private void HireForGold(MinistryType post) => _game.government.SetNewMinister(
        post, _game.government.GetCandidates(post).Find(person => person.currenceMaintancePerMonth == CurrencyType.Gold));
}
