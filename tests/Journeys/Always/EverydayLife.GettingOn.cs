using GELM;

// Rule: the player can always continue. A living character can walk within some seconds, a dead one is revived by each option that is
// offered, and no window stays open forever.
public sealed partial class EverydayLife
{
    const string OneGetsOn = "One gets on";

    /// <summary>Seconds within which the player must be able to continue.</summary>
    const double Patience = 100;

    static readonly KeyCode[] Ways = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D];
    static readonly KeyCode[] Hands = [.. Ways, KeyCode.Space, KeyCode.Escape, KeyCode.Return, KeyCode.V, KeyCode.Mouse0];

    static bool IsQuiet => IsPlaying && IsFree && !Own.isDead && Talk is null && Scenes.FindComponent<DialogBase>() is null
        && Scenes.FindComponent<PauseFilter>() is null && !ConnectingDialogControl.inst.exist;

    /// <summary>Closes open windows, revives the character, logs in again after a logout, and takes some steps.</summary>
    bool GetsOn()
    {
        // Waits until nothing has happened for 1.5 seconds, because the last click may still have an effect.
        for (var (end, since) = (Clock.Now + Patience, Clock.Now); since > Clock.Now - 1.5; since = IsQuiet ? since : Clock.Now)
        {
            if (IsQuiet)
            {
                Step();
                continue;
            }
            if (Clock.Now > end)
            {
                Fault(OneGetsOn, $"There is no way back to the field from {Describe()}");
                return false;
            }
            if (IsOut)
                LogIn();
            // Closes a window first if one has opened while the character died, because it covers the dialog for reviving the character.
            else if (IsPlaying && OnServer is not null && Own.isDead && Scenes.FindComponent<FrameWindowController>() is null
                && Scenes.FindComponent<HomePointReturnDialog>() is { buttonsRoot.ActiveInHierarchy: true } question && UIUtil.IsVisible(question))
            {
                if (!GetsUp(question))
                    return false;
            }
            else if (Talk is not null)
                Talk.OnBackGroundButton();
            // Answers the question whether to close the window, which some windows ask.
            else if (_chance.Next(2) == 0 && Scenes.FindComponent<YesNoDialog>() is { } leaving)
                Click(leaving.Object.FindDeep("yesButton")!.Get<Button>()!);
            else if (Scenes.FindComponent<YesNoCancelDialog>()?.ButtonOf(YesNoCancelDialog.Result.No) is { Interactable: true } no)
                Click(no);
            else if (Net is { isLogin: true, isLoginWorking: false })
                Press(KeyCode.Escape, 0.05);
            Pass(0.5);
        }
        return CanWalk();
    }

    bool GetsUp(HomePointReturnDialog question)
    {
        Give(Feather, 1);
        var hasFeather = Count(Feather) > 0 && _chance.Next(2) == 0;
        Note(hasFeather ? "gets up with a feather" : "goes home");
        Settle();
        // Declines the offer to call for help, which may cover the dialog for reviving the character.
        Press("Not now");
        Click(hasFeather ? question.itemBuyButton : question.returnButton);
        Pass(1);
        if (hasFeather)
            Press("Feather of morning", "OK");
        else
            Press("Yes");
        for (var end = Clock.Now + 30; Own.isDead; Step())
        {
            if (Clock.Now < end)
                continue;
            Fault(OneGetsOn, $"Whoever has fallen and {(hasFeather ? "takes a feather" : "goes home")} still lies there: {Me.Hp} life on the server");
            return false;
        }
        return true;
    }

    /// <summary>Clicks the buttons with these texts one after the other, and skips missing ones.</summary>
    void Press(params string[] words)
    {
        foreach (var word in words)
        {
            if (Scenes.FindComponents<Selectable>().Find(one => UIUtil.IsVisible(one) && one.Object.GetAllBelow<Text>().Exists(text => text.Value == word)) is not { } button)
                continue;
            Click(button);
            Pass(1);
        }
    }

    bool CanWalk()
    {
        var start = Own.Transform.Position;
        for (var end = Clock.Now + 20; Clock.Now < end;)
        {
            foreach (var way in Ways)
            {
                Press(way, 0.5);
                if (!IsPlaying || Own.isDead || Vector3.Distance(start, Own.Transform.Position) > 0.5f)
                    return true;
                // If the character did not move, a window may have opened: the event calendar opens by itself once a day, as soon as the
                // character stands still.
                if (Scenes.FindComponent<FrameWindowController>() is not null)
                    return GetsOn();
            }
        }
        Fault(OneGetsOn, $"Whoever stands cannot walk: {Describe()}");
        return false;
    }

    static string Describe() => $"{string.Join(", ", Scenes.FindComponents<UIPanel>().FindAll(panel => UIUtil.IsVisible(panel)).Select(panel => panel.Object.Name))}"
        + $" with '{Scenes.FindComponents<TextDialogBase>().LastOrDefault()?.messageText.Value}' in {Scenes.Active.Name}"
        + $", buttons {string.Join(", ", Scenes.FindComponents<Button>().FindAll(UIUtil.IsVisible).Select(button => button.Object.GetBelow<Text>()?.Value).Where(text => text?.Length > 1).Take(25))}"
        + $", main screen {UIManager.MainUIVisible}, held {SceneManager.invalidGamePlay}, fallen {Own.Exists() && Own.isDead}";
}
