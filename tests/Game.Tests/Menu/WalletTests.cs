using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Menu;

public sealed class WalletTests : GameTest
{
    private string MainFile => Path.Combine(Folder, "Wallet", "wallet.json");

    private string Backup => Path.Combine(Folder, "Wallet", "wallet.bak");

    [Theory]
    [InlineData(0.005f, 0)]
    [InlineData(0.015f, 2)]
    [InlineData(0.025f, 2)]
    [InlineData(12.34f, 1234)]
    [InlineData(1e30f, 100_000_000_000)]
    [InlineData(-5, 0)]
    [InlineData(float.NaN, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    public void Counts_gold_in_whole_hundredths(float amount, long units)
    {
        var wallet = OpenWallet();
        wallet.AddGold(amount);
        Assert.Equal(units, wallet.GoldUnits);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(10.01f, false)]
    [InlineData(-1, false)]
    [InlineData(float.NaN, false)]
    public void Spends_all_that_is_asked_or_nothing(float amount, bool isSpent)
    {
        var wallet = OpenWallet();
        wallet.AddGold(10);
        Assert.Equal(isSpent, wallet.TrySpendGold(amount));
        Assert.Equal(isSpent ? 0 : 1000, wallet.GoldUnits);
    }

    [Theory]
    [InlineData("{\"goldUnits\":-1}")]
    [InlineData("{\"goldUnits\":100000000001}")]
    [InlineData("{\"goldUn", "could not be read")]
    [InlineData("null", "could not be read")]
    [InlineData("", "could not be read")]
    public void Falls_back_on_the_backup_and_keeps_it_good(string brokenFile, params string[] errors)
    {
        var wallet = OpenWallet();
        wallet.AddGold(7);
        wallet.SaveImmediate();
        wallet.SaveImmediate();
        File.WriteAllText(MainFile, brokenFile);

        Assert.Equal(700, OpenWallet().GoldUnits);

        Assert.Contains("700", File.ReadAllText(MainFile));
        Assert.Contains("700", File.ReadAllText(Backup));
        Assert.Equal(brokenFile, File.ReadAllText(MainFile + ".broken"));
        ExpectErrors(errors);
    }

    [Fact]
    public void Adds_the_gold_of_a_purchase_once_however_often_it_is_finished()
    {
        var wallet = OpenWallet();
        var number = wallet.NextPurchase;
        Assert.True(wallet.AddPurchase(number, 150));
        wallet.SaveImmediate();

        wallet = OpenWallet();
        Assert.False(wallet.AddPurchase(number, 150));
        Assert.True(wallet.AddPurchase(wallet.NextPurchase, 70));
        Assert.Equal(22_000, wallet.GoldUnits);
    }

    [Fact]
    public void Saves_a_burst_of_changes_once_and_what_waits_when_the_player_leaves()
    {
        new SceneObject("Services").AddComponent<CoroutineGameRunner>();
        var saves = 0;
        var scheduler = new DebouncedSaveScheduler(1, () => ++saves > 0);
        for (var change = 0; change < 3; change++)
        {
            scheduler.Schedule();
            Run(0.5f);
        }
        Assert.Equal(0, saves);
        Run(0.6f);
        Assert.Equal(1, saves);

        scheduler.Schedule();
        GameLoop.Quit();
        GameLoop.Quit();
        Assert.Equal(2, saves);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gold_that_finds_no_room_on_the_disk_is_written_once_there_is_some(bool isLeaving)
    {
        StartToMenu();
        SetGold(0);
        Directory.CreateDirectory(MainFile + ".new");
        Get<IGameData>().ChangeGold(7, true);
        Run(2);
        ExpectErrors("could not be written", "could not be written");
        Directory.Delete(MainFile + ".new");

        if (isLeaving)
            GameLoop.Quit();
        else
            Run(15);

        Assert.Equal(700, OpenWallet().GoldUnits);
    }

    private static WalletService OpenWallet()
    {
        var wallet = new WalletService();
        wallet.Init(legacyGold: 0);
        return wallet;
    }
}
