using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Menu;

/// <summary>Invites players who have come to like the game to its community, once.</summary>
public sealed partial class MenuSceneController
{
    private const string SocialJoinAsk = "SocialJoinAsk";
    private const float ExperienceBeforeOffer = 150;
    private const int Reward = 10;

    private static readonly LocalizedText _joinSocialMediaString = new("menu.joinCommunity");

    private static readonly (CommunityPage Page, DiplomacyActionType Type)[] _pages =
    [
        (CommunityPage.Discord, DiplomacyActionType.Discord),
        (CommunityPage.Reddit, DiplomacyActionType.Reddit),
        (CommunityPage.Facebook, DiplomacyActionType.Facebook),
        (CommunityPage.Telegram, DiplomacyActionType.Telegram),
    ];

    private void OfferCommunity()
    {
        if (Preferences.GetInt(SocialJoinAsk) != 0 || _services.GameData.xP.Value <= ExperienceBeforeOffer)
            return;
        var choices = _pages.Where(entry => entry.Page.IsOffered).Select(entry => Invite(entry.Page, entry.Type)).ToList();
        if (choices.Count == 0)
            return;
        Preferences.SetInt(SocialJoinAsk, 1);
        var message = PopUpMessage.Info(_joinSocialMediaString[_services.GameData.gameLanguage]);
        UIPopupController.ShowAskChoicePopUp(
            message.Title, message.Body, _services.StaticData.TutorialConfigData.veran.sprite, choices, isNeedClose: true);
    }

    private ChoiceItem Invite(CommunityPage page, DiplomacyActionType type)
    {
        var action = _services.StaticData.GetDiplomacyActionConfig(type)!;
        var language = _services.GameData.gameLanguage;
        return new ChoiceItem(action.name[language], action.Description[language], [new ResourceValue(Reward, ResourceType.Gold)], Join, type) { IsPresent = true };

        void Join()
        {
            page.Open();
            _services.GameData.ChangeGold(Reward, addOrMinus: true);
        }
    }
}
