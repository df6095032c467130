/*
 * Holds the script of the tutorial in one record: the advisors, the numbered texts with their
 * clips, the question about continuing, the hints and the texts for the start of a game. It has no
 * logic of its own. DataFormat lists it as a single record rather than a list, so its data is one
 * object. Fields are matched by their own names and unknown names are refused, so renaming a field
 * here needs the same change in the data. Texts are stored as keys, not as the words themselves.
 */
namespace Kestrava.Game.Core;

/// <summary>The advisors, and what they say while the player learns the game. A text may have a clip that speaks it.</summary>
public sealed class TutorialConfigData
{
    public Sprite? battleSprite;

    /// <summary>
    /// Not marked as optional, so the data must describe each advisor; the empty object only stands
    /// there until reading replaces it.
    /// </summary>
    public PersonForTutorial veran = new();
    public PersonForTutorial leo = new();
    public PersonForTutorial max = new();

    public LocalizedText FirstTimeTxt_1;
    /// <summary>
    /// Text and clip belong together only by their number: audio1 goes with FirstTimeTxt_1. The
    /// clip may be left out and is then an empty string, not null, while the text is required.
    /// </summary>
    [Optional] public string audio1 = "";
    public LocalizedText FirstTimeTxt_2;
    [Optional] public string audio2 = "";
    public LocalizedText FirstTimeTxt_3;
    [Optional] public string audio3 = "";
    public LocalizedText FirstTimeTxt_4;
    [Optional] public string audio4 = "";
    public LocalizedText FirstTimeTxt_5;
    [Optional] public string audio5 = "";
    public LocalizedText FirstTimeTxt_6;
    [Optional] public string audio6 = "";
    public LocalizedText FirstTimeTxt_7;
    [Optional] public string audio7 = "";
    public LocalizedText FirstTimeTxt_8;
    [Optional] public string audio8 = "";
    public LocalizedText FirstTimeTxt_9;
    [Optional] public string audio9 = "";
    public LocalizedText FirstTimeTxt_10;
    [Optional] public string audio10 = "";
    public LocalizedText FirstTimeTxt_11;
    /// <summary>
    /// A second text under number 11. It has no clip field of its own, so the numbers of the clips
    /// stay in step with those of the texts.
    /// </summary>
    public LocalizedText FirstTimeTxt_11_1;
    [Optional] public string audio11 = "";
    public LocalizedText FirstTimeTxt_12;
    [Optional] public string audio12 = "";
    public LocalizedText FirstTimeTxt_13;
    [Optional] public string audio13 = "";
    public LocalizedText FirstTimeTxt_14;
    [Optional] public string audio14 = "";
    public LocalizedText FirstTimeTxt_15;
    [Optional] public string audio15 = "";
    public LocalizedText FirstTimeTxt_16;
    [Optional] public string audio16 = "";
    public LocalizedText FirstTimeTxt_17;
    [Optional] public string audio17 = "";
    public LocalizedText FirstTimeTxt_18;
    [Optional] public string audio18 = "";
    public LocalizedText FirstTimeTxt_19;
    [Optional] public string audio19 = "";
    public LocalizedText FirstTimeTxt_20;
    [Optional] public string audio20 = "";
    public LocalizedText FirstTimeTxt_21;
    [Optional] public string audio21 = "";
    public LocalizedText FirstTimeTxt_22;
    [Optional] public string audio22 = "";
    public LocalizedText FirstTimeTxt_23;
    [Optional] public string audio23 = "";
    public LocalizedText FirstTimeTxt_24;
    [Optional] public string audio24 = "";
    public LocalizedText FirstTimeTxt_25;
    /// <summary>
    /// As with 11_1, an additional text without its own clip field; audio25 is the only clip of
    /// this number.
    /// </summary>
    public LocalizedText FirstTimeTxt_25_1;
    [Optional] public string audio25 = "";
    public LocalizedText FirstTimeTxt_26;
    [Optional] public string audio26 = "";
    public LocalizedText FirstTimeTxt_27;
    [Optional] public string audio27 = "";
    public LocalizedText FirstTimeTxt_28;
    [Optional] public string audio28 = "";
    public LocalizedText FirstTimeTxt_29;
    [Optional] public string audio29 = "";
    public LocalizedText FirstTimeTxt_30;
    [Optional] public string audio30 = "";
    /// <summary>
    /// The last numbered text, and the only one without a clip field directly below it.
    /// </summary>
    public LocalizedText FirstTimeTxt_31;

    // Whether to go on with a tutorial that was left
    public LocalizedText YesContinue;
    public LocalizedText YesContinueDescription;
    public LocalizedText NoNewGame;
    public LocalizedText NoNewGameDescription;
    /// <summary>
    /// Has the number of FirstTimeTxt_31 but stands after the texts of the question; look at where
    /// it is played before pairing it with either.
    /// </summary>
    [Optional] public string audio31 = "";

    // Hints beside the control that is meant
    public LocalizedText firstTutorialTxtUI;
    public LocalizedText HintTxtUI_1;
    public LocalizedText HintTxtUI_2;
    public LocalizedText HintTxtUI_3;
    public LocalizedText HintTxtUI_4;
    /// <summary>
    /// Hints have no clips. The suffix _1 marks a further text under the same number, here and at
    /// 6.
    /// </summary>
    public LocalizedText HintTxtUI_4_1;
    public LocalizedText HintTxtUI_5;
    public LocalizedText HintTxtUI_6;
    public LocalizedText HintTxtUI_6_1;
    public LocalizedText HintTxtUI_7;
    public LocalizedText HintTxtUI_8;
    public LocalizedText HintTxtUI_9;
    public LocalizedText HintTxtUI_10;
    public LocalizedText HintTxtUI_11;
    public LocalizedText HintTxtUI_12;
    public LocalizedText HintTxtUI_13;
    public LocalizedText HintTxtUI_14;
    public LocalizedText HintTxtUI_15;
    public LocalizedText HintTxtUI_16;
    public LocalizedText HintTxtUI_17;
    public LocalizedText HintTxtUI_18;
    public LocalizedText HintTxtUI_19;
    public LocalizedText HintTxtUI_20;
    public LocalizedText HintTxtUI_21;
    public LocalizedText HintTxtUI_22;
    public LocalizedText HintTxtUI_23;
    public LocalizedText HintTxtUI_24;
    public LocalizedText HintTxtUI_25;
    public LocalizedText HintTxtUI_26;

    public LocalizedText StartGamePart1;
    public LocalizedText StartGamePart2;
}
