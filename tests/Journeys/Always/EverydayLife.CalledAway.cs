using Config;
using GELM;
using static MailMenuWindow;

// Rule: settings and unfinished texts are still there after an interruption.
public sealed partial class EverydayLife
{
    void BeCalledAway()
    {
        GoTo(Town);
        var isHidden = SwitchMap();
        ComeBetween();
        CompareMap(isHidden);

        const string title = "Kites", message = "They are";
        // Makes room for another letter, because interrupted errands leave some, and players can keep only a few.
        while (KeptLetters.Any())
            DeleteConserveMail(ConserveType.Conserve, 1);
        var page = TakePaper();
        page.titleInput.Text = title;
        page.messageInput.SetText(message);
        Settle();
        ComeBetween();
        GoTo(Town);
        page = TakePaper();
        if ((page.title, page.message) != (title, message))
            Fault(WhatWasThere, "a letter that is being written", $"'{page.title}', '{page.message}'");
        page.titleInput.Text = title;
        Click(page.saveButton);
        AnswerYes();
        Pass(1);
        Press("OK");
        Until(() => !page.Exists() && IsKept(title), "a letter that is kept", seconds: 10);
        Leave();

        LogOut();
        EnterField();
        CompareMap(isHidden);
        if (!IsKept(title))
            Fault(WhatWasThere, "a letter that was kept for later");
    }

    static IEnumerable<MailInfo> KeptLetters => Enum.GetValues<MailGroup>().SelectMany(group => GetConserveMail(ConserveType.Conserve, group));

    static bool IsKept(string title) => KeptLetters.Any(letter => letter.title == title);

    static bool IsMapHidden => SceneManager.inst.mainUIConfig.minimapDisable;

    /// <summary>Shows or hides the mini-map by clicking the option in the settings, and leaves the settings open.</summary>
    bool SwitchMap()
    {
        Look(MainMenuExec.UIManagerKind.CONFIG);
        ConfigEditManager? visit = null;
        Until(() => (visit = Scenes.FindComponent<ConfigEditManager>()) is { isBusy: false, windowMain.categoryInfoList.Count: > 0 }, "the settings", seconds: 10);
        Choose<FrameCategoryView>(visit!.setting!.minimapPage.titleLabel);
        Settle();
        // Ends the errand if a notice has opened another window above the settings.
        if (visit.windowMain!.frameWindow.Object.GetAllBelow<Toggle>(withInactive: false).Find(UIUtil.IsVisible) is not { } isShown)
            throw new Dropped();
        Click(isShown);
        // Reads the option's actual state, because the window ignores the click if the player is just being moved to another map.
        var isHidden = !isShown.IsOn;
        Settle();
        return isHidden;
    }

    void CompareMap(bool isHidden)
    {
        if ((IsMapHidden, new MainUIConfig().minimapDisable) != (isHidden, isHidden))
            Fault(WhatWasThere, "a setting", $"{IsMapHidden} now, {new MainUIConfig().minimapDisable} after the next start, {isHidden} was chosen");
    }

    /// <summary>Interrupts the player while a window is open.</summary>
    void ComeBetween()
    {
        switch (_chance.Next(4))
        {
            case 0:
                Note("loses the line");
                Me.Session.End();
                Until(() => !IsPlaying, "a lost line", seconds: 30);
                break;
            case 1:
                Note("is taken along");
                Travel.Send(Me, Places.At(Server, Meadow, entrance: 0));
                Until(() => !IsPlaying, "the way", seconds: 30);
                break;
            case 2:
                Note("falls");
                Wounds.Strike(Me, Me, Me.Hp);
                Until(() => Own.isDead, "a fall", seconds: 10);
                break;
            default:
                Leave();
                break;
        }
        if (!GetsOn())
            throw new Dropped();
    }
}
