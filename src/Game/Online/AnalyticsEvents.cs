/*
 * Holds the names of the plain events as string constants and does no work of its own: a caller
 * hands one to FirebaseInit.LogEvent, as CASAds does around a break. The identifier serves the
 * code and the string is what gets counted; the two often differ, so read the string before
 * looking for a count. Renaming an identifier leaves the counts alone, while changing a string
 * ends one count and begins another. Many names belong to sets, such as try, show and get, or
 * click, completed and failed, and say most when compared within their set.
 */
namespace Kestrava.Game.Online;

/// <summary>
/// The plain events and the names under which they are counted. Those names are agreed on with whoever reads the
/// counts, so they keep their spelling. Events with a value are operations of <see cref="FirebaseInit"/>.
/// </summary>
public static class AnalyticsEvents
{
    // The map, armies and battles
    public const string BattleWinEvent = "WinBattle";
    public const string CombatStartEvent = "CombatStart";
    /// <summary>
    /// Counted as CombatEnd, so the counterpart of CombatStart is not found under the word
    /// Finished.
    /// </summary>
    public const string CombatFinishedEvent = "CombatEnd";
    public const string DeOccupiedProvinceEvent = "DeOccupiedProvince";
    /// <summary>
    /// Loading and saving have a name for the try and one for the success, but none for a failure.
    /// Ten LoadGameTry against nine LoadGameSuccess leave one load that is not known to have
    /// succeeded.
    /// </summary>
    public const string LoadGameTryEvent = "LoadGameTry";
    public const string LoadGameSuccessEvent = "LoadGameSuccess";
    public const string SaveGameTryEvent = "SaveGameTry";
    public const string SaveGameSuccessEvent = "SaveGameSuccess";
    public const string LowRAMEvent = "LowRAM";
    public const string ChangeGovernmentEvent = "ChangeGovernment";
    public const string HireMinisterEvent = "HireMinister";
    public const string FireMinisterEvent = "FireMinister";
    /// <summary>
    /// This string is also the beginning of the next two. A search by prefix would add all three
    /// together, so compare whole names.
    /// </summary>
    public const string PlayerBankruptEvent = "PlayerBankrupt";
    /// <summary>
    /// The constant speaks of the shop, but the string to look for is PlayerBankruptGameOver.
    /// </summary>
    public const string PlayerBankruptGoToShopEvent = "PlayerBankruptGameOver";
    public const string PlayerBankruptShowRewardEvent = "PlayerBankruptShowReward";
    public const string AskReviewEvent = "AskReview";
    public const string ClickInformationBuildingBtnEvent = "OpenInfoBUILD";

    // Windows
    public const string OpenMessegeWindowEvent = "OpenMessegeWindow";
    public const string OpenTechWindowEvent = "OpenTechWindow";
    public const string OpenDiplomacyWindowEvent = "OpenDiplomacyWindow";
    public const string OpenCountryInfoWindowEvent = "OpenCountryInfoWindow";
    public const string OpenWikiWindowEvent = "OpenWikiWindow";
    /// <summary>
    /// Two shops are counted apart, as OpenMenuShop and OpenInGameShop. Neither string has the word
    /// Window that the constants carry.
    /// </summary>
    public const string OpenMenuShopWindowEvent = "OpenMenuShop";
    public const string OpenShopInGameWindowEvent = "OpenInGameShop";
    public const string OpenRankWindowEvent = "OpenRankWindow";

    // Diplomacy and spies
    public const string PlayerWarDecalreEvent = "PlayerWarDeclare";
    public const string EnemyWarDecalreEvent = "EnemyWarDeclare";
    /// <summary>
    /// Peace is spelled Piece in this string and the next two; a search for Peace finds none of the
    /// three.
    /// </summary>
    public const string PlayerPeaceProposeEvent = "PlayerPiecePropose";
    public const string PlayerPeaceBribeEvent = "PlayerPieceBribe";
    public const string EnemyPeaceProposeEvent = "EnemyPiecePropose";
    public const string PlayerAllianceOfferEvent = "PlayerAllianceOffer";
    public const string PlayerAllianceOfferBribeEvent = "PlayerAllianceOfferBribe";
    public const string PlayerSatteliteOfferEvent = "PlayerSatteliteOffer";
    public const string PlayerSatteliteOfferBribeEvent = "PlayerSatteliteOfferBribe";
    public const string PlayerHumanitarianMissionEvent = "PlayerHumanitarian";
    public const string PlayerPacktOfferEvent = "PlayerPacktOffer";
    /// <summary>
    /// Here and in the next name the string puts Money before the verb: PlayerMoneySend and
    /// PlayerMoneyAsk.
    /// </summary>
    public const string PlayerSendMoneyEvent = "PlayerMoneySend";
    public const string PlayerAskMoneyEvent = "PlayerMoneyAsk";
    public const string PlayerSellProvinceEvent = "PlayerSellProvince";
    public const string PlayerBuyAccessionEvent = "PlayerAccessionBuy";
    public const string PlayerAccessionSuccessEvent = "PlayerAccessionSuccess";
    /// <summary>
    /// The four names below begin with this whole string and add an outcome to it. Counting by
    /// prefix would mix the plain event with its outcomes.
    /// </summary>
    public const string PlayerDiversionEvent = "PlayerDiversion";
    public const string PlayerDiversionDestroyBuildingEvent = "PlayerDiversionDestroyBuilding";
    public const string PlayerDiversionLowStabilityEvent = "PlayerDiversionLowStability";
    public const string PlayerDiversionKillArmyEvent = "PlayerDiversionKillArmy";
    public const string PlayerDiversionRebelEvent = "PlayerDiversionRebel";

    // Gold spent in a game
    public const string BuyFastPlayEvent = "BuyFastPlay";
    public const string BuySpeedUpEvent = "BuySpeedUp";
    /// <summary>
    /// The strings say UpDamage where the constants say DamageUp. This one is also the beginning of
    /// the autobattle name, so only a match of the whole name keeps the two purchases apart.
    /// </summary>
    public const string BuyDamageUpEvent = "BuyUpDamage";
    public const string BuyDamageUpAutobattleEvent = "BuyUpDamageAutobattle";
    public const string BuyArmySlotEvent = "BuyArmySlot";
    public const string BuyGoldBuildSlotEvent = "BuyGoldBuildSlot";
    public const string BuyGeneralEvent = "BuyGeneral";
    public const string BuyTwiceXPEvent = "BuyTwiceXP";
    public const string BuyRetreatEvent = "BuyRetreat";
    public const string BuyGoldUnitEvent = "BuyGoldUnit";
    public const string BuyGoldForeignUnitEvent = "BuyGoldForeignUnit";
    public const string BuyGoldAtomicUnitEvent = "BuyGoldAtomicUnit";
    public const string CreateCountryGoldEvent = "CreateCountryGold";

    // Breaks and rewards
    public const string TryRewardEvent = "TryReward";
    /// <summary>
    /// CASAds logs TryReward at each request, before it looks whether a break is already going on,
    /// and this name just before the break appears. Three more requests during one break therefore
    /// add three tries and no show.
    /// </summary>
    public const string ShowRewardEvent = "ShowReward";
    public const string ShowButNotLoadedRewardEvent = "TryShowButNotLoadedReward";
    /// <summary>
    /// CASAds logs this when it pays gold, which needs a break seen to its end. Its payments of
    /// money and battle tickets do not log it themselves, so shows minus gets is not the number of
    /// breaks left early. Money asked for outside a running game turns into gold and does count
    /// here.
    /// </summary>
    public const string GetRewardEvent = "GetReward";
    public const string TryInterstitialEvent = "TryInterstitial";
    /// <summary>
    /// CASAds logs this for a break without a reward, after a running game has settled and its save
    /// has been asked for. TryInterstitial comes earlier, at the request, and is logged even if no
    /// break follows.
    /// </summary>
    public const string ShowInterstitialEvent = "ShowInterstitial";
    public const string ShowButNotLoadedInterstitialEvent = "TryShowButNotLoadedInterstitial";
    public const string ShowInterstitialLoadGameEvent = "ShowInterstitialLoadGame";
    public const string InitAdsEvent = "InitAds";
    /// <summary>
    /// This string and the next two drop the word Click and begin like ShowReward, which CASAds
    /// logs for the break itself. Only whole names keep the two kinds of count apart.
    /// </summary>
    public const string ClickShowRewardInMenu = "ShowRewardInMenu";
    public const string ClickShowRewardInGame = "ShowRewardInGame";
    public const string ClickShowRewardDirectBattle = "ShowRewardDirectBattle";
    public const string AdsPopUpPackOpenEvent = "AdsPopUpPackOpen";
    public const string AdsPopUpShowInterEvent = "AdsPopUpShowInter";
    public const string AdsPopUpShowRewardEvent = "AdsPopUpShowReward";
    public const string AdsPopUpPayGoldEvent = "AdsPopUpPayGold";
    public const string CreateCountryShowInterEvent = "CreateCountryShowInter";
    public const string BankruptPopUpPackOpenEvent = "BankruptPopUpPackOpen";
    public const string BankruptPopUpGetMoneyEvent = "BankruptPopUpGetMoney";
    public const string BankruptPopUpShowRewardEvent = "BankruptPopUpShowReward";
    public const string BankruptPopUpBuyGoldEvent = "BankruptPopUpBuyGold";
    public const string ConsentAcceptEvent = "ConsentAccept";

    // Menu, kinds of game and daily rewards
    public const string OpenSandBoxWindowEvent = "OpenSandboxWindow";
    public const string OpenCampaignWindowEvent = "OpenCampaignWindow";
    public const string OpenDirectBattleWindowEvent = "OpenWindowDirectBattle";
    public const string StartDirectBattleEvent = "StartDirectBattle";
    /// <summary>
    /// Despite Start in the constant, the counted name is FinishDirectBattle, the counterpart of
    /// StartDirectBattle above.
    /// </summary>
    public const string StartFinishDirectBattleEvent = "FinishDirectBattle";
    /// <summary>
    /// The four strings for starting a sandbox game write SandBox with a capital B, while the
    /// window is counted as OpenSandboxWindow. A search that heeds case needs both spellings.
    /// </summary>
    public const string StartSendBoxGAmeEvent = "StartSandBoxGame";
    public const string StartSendBoxPeriod2025Event = "StartSandBoxPeriod2025";
    public const string StartSendBoxGAmePeriod1990Event = "StartSandBoxPeriod1990";
    public const string StartSendBoxGAmePeriod1960Event = "StartSandBoxPeriod1960";
    public const string ClaimDailyRewardEvent = "ClaimDailyReward";
    public const string InitCrashliticEvent = "InitCrashlitic";

    // Tutorial and first hints
    public const string TutorialFirstMessageShowEvent = "TutorialMessage1Show";
    /// <summary>
    /// First and Second in the constants become the digits 1 and 2 in the strings.
    /// </summary>
    public const string TutorialFirstMessageCompletedEvent = "TutorialMessage1Completed";
    public const string TutorialSecondMessageShowEvent = "TutorialMessage2Show";
    public const string TutorialSecondMessageCompletedEvent = "TutorialMessage2Completed";
    public const string TutorialStartEvent = "TutorialStart";
    public const string TutorialFinishEvent = "TutorialFinish";
    /// <summary>
    /// TutorialFinish is the beginning of this string, so a prefix count of finished tutorials
    /// would include the early ones.
    /// </summary>
    public const string TutorialFinishEarlyEvent = "TutorialFinishEarly";
    public const string FirstTimeHitnStartEvent = "FirstTimeStepStart";
    /// <summary>
    /// Between start and finish, steps 5, 10 and 15 have names. The counts can tell step 9 from
    /// step 10 by these marks, but not step 11 from step 14.
    /// </summary>
    public const string FirstTimeHitn5Event = "FirstTimeStep5";
    public const string FirstTimeHitn10Event = "FirstTimeStep10";
    public const string FirstTimeHitn15Event = "FirstTimeStep15";
    public const string FirstTimeHitnFinishEvent = "FirstTimeStepFinish";

    // The shop
    public const string InitInAppEvent = "InitInApp";
    /// <summary>
    /// Packs in general and the exchange of crystals have a click and a completion here, but no
    /// name for a failure, unlike the purchases by amount below.
    /// </summary>
    public const string ClickBuyPackEvent = "ClickBuyPack";
    public const string CompletedPackEvent = "CompletedBuyPack";
    public const string ClickChangeCrystalEvent = "ClickChangeCrystal";
    public const string CompletedChangeCrystalEvent = "CompletedChangeCrystal";
    public const string ClickBuy70CrystalEvent = "ClickBuy70Crystal";
    public const string CompletedBuy70CrystalEvent = "CompletedBuy70Crystal";
    public const string FailedBuy70CrystalEvent = "FailedBuy70Crystal";
    /// <summary>
    /// From here on the constants say now Gold, now Crystal, while the strings of the purchases by
    /// amount all say Crystal. Take the string from the constant's value and do not build it from
    /// the constant's name.
    /// </summary>
    public const string ClickBuy150GoldEvent = "ClickBuy150Crystal";
    public const string CompletedBuy150GoldEvent = "CompletedBuy150Crystal";
    public const string FailedBuy150CrystalEvent = "FailedBuy150Crystal";
    public const string ClickBuy500GoldEvent = "ClickBuy500Crystal";
    public const string CompletedBuy500GoldEvent = "CompletedBuy500Crystal";
    public const string FailedBuy500GoldEvent = "FailedBuy500Crystal";
    public const string ClickBuy1200GoldEvent = "ClickBuy1200Crystal";
    public const string CompletedBuy1200GoldEvent = "CompletedBuy1200Crystal";
    public const string FailedBuy1200GoldEvent = "FailedBuy1200Crystal";
    public const string ClickBuy2500GoldEvent = "ClickBuy2500Crystal";
    public const string CompletedBuy2500GoldEvent = "CompletedBuy2500Crystal";
    public const string FailedBuy2500GoldEvent = "FailedBuy2500Crystal";
    public const string ClickBuy5500GoldEvent = "ClickBuy5500Crystal";
    public const string CompletedBuy5500GoldEvent = "CompletedBuy5500Crystal";
    public const string FailedBuy5500GoldEvent = "FailedBuy5500Crystal";
    public const string ClickBuy10000GoldEvent = "ClickBuy4400Crystal";
    public const string CompletedBuy10000GoldEvent = "CompletedBuy10000Crystal";
    public const string FailedBuy10000GoldEvent = "FailedBuy10000Crystal";
    public const string ClickBuy20000CrystalEvent = "ClickBuy20000Crystal";
    public const string CompletedBuy20000CrystalEvent = "CompletedBuy20000Crystal";
    public const string FailedBuy20000CrystalEvent = "FailedBuy20000Crystal";
    public const string ClickBuy50000GoldEvent = "ClickBuy50000Crystal";
    public const string CompletedBuy50000GoldEvent = "CompletedBuy50000Crystal";
    public const string FailedBuy50000GoldEvent = "FailedBuy500Crystal";
    public const string ClickBuyDevSupportEvent = "ClickBuyDevSupport";
    /// <summary>
    /// Dev support has a fourth name, a try, besides click, completed and failed.
    /// </summary>
    public const string TryBuyDevSupportEvent = "TryBuyDevSupport";
    public const string CompletedDevSupportEvent = "CompletedBuyDevSupport";
    public const string FailedBuyDevSupportEvent = "FailedBuyDevSupport";
    public const string ClickBuyStarterPackEvent = "ClickBuyStarterPack";
    public const string CompletedBuyStarterPackEvent = "CompletedBuyStarterPack";
    /// <summary>
    /// The constants for failed packs leave out Buy, but their strings keep it, as in
    /// FailedBuyStarterPack, in line with the click and the completion.
    /// </summary>
    public const string FailedStarterPackEvent = "FailedBuyStarterPack";
    public const string ClickBuySpecialPackOneEvent = "ClickBuySpecialPackOne";
    public const string CompletedBuySpecialPackOneEvent = "CompletedBuySpecialPackOne";
    public const string FailedSpecialPackOneEvent = "FailedBuySpecialPackOne";
    public const string ClickBuySpecialPackTwoEvent = "ClickBuySpecialPackTwo";
    public const string CompletedBuySpecialPackTwoEvent = "CompletedBuySpecialPackTwo";
    public const string FailedSpecialPackTwoEvent = "FailedBuySpecialPackTwo";
    /// <summary>
    /// DB5 is written out in the strings as DirectBattle5.
    /// </summary>
    public const string ClickBuyDB5Event = "ClickBuyDirectBattle5";
    public const string CompletedBuyDB5Event = "CompletedBuyDirectBattle5";
    public const string FailedBuyDB5Event = "FailedBuyDirectBattle5";
}
