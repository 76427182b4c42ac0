using GELM;

/// <summary>
/// New players get from the title screen into the game world by clicking through, even if the server fails once at each step.
/// </summary>
public sealed class FirstLoginTests : Journey
{
    // Requests that the client sends between the title screen and entering the first map. BrokenLoginTests covers the later ones.
    static readonly Type[] Steps =
        [typeof(FacebookGainCheckRequest), typeof(KpiEventRequest), typeof(ChrAddRequestPacket), typeof(ChrListRequestPacket), typeof(GetProcessMappingRequest)];

    static bool IsPlaying => NetManager.inst is { isLogin: true, isLoginWorking: false } && !SceneManager.invalidGamePlay;

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void NewPlayerReachesFirstMapEvenIfEachRequestFailsOnce(bool isCut, bool isDone)
    {
        Begin();
        Until(() => Scenes.Active.Name == "SceneTitle", "the title");
        var whole = Steps.ToHashSet();
        Server.Requests.Swallows = (session, request) =>
        {
            if (!whole.Remove(request.GetType()))
                return false;
            // If isDone is set, the server processes the request, and only its answer is lost. After the creation of a character, the
            // character list is lost, too.
            if (isDone)
            {
                Server.Requests.Answer(session, request);
                if (request is ChrAddRequestPacket)
                    whole.Add(typeof(ChrListRequestPacket));
            }
            if (isCut)
                session.End();
            return true;
        };
        Until(() =>
        {
            PressOn();
            return IsPlaying;
        }, "the field", seconds: 400);
        Assert.Empty(whole);
    }

    // Clicks the next button three times a second, like a player who skips the texts.
    void PressOn()
    {
        if (Clock.Frame % 20 != 0)
            return;
        if (Scenes.FindComponent<PlayerNameInputDialog>() is { } name)
            name.Object.GetBelow<InputField>()!.Text = "Wren";
        if (Scenes.FindComponents<TextDialogBase>().LastOrDefault() is { } dialog)
        {
            Click((dialog.Object.FindDeep("yesButton") ?? dialog.Object.FindDeep("button"))!.Get<Button>()!);
            return;
        }
        if (ConnectingDialogControl.inst.exist || !FadeView.instance.isIdle)
            return;
        var next = Scenes.FindComponent<ChannelSelectWindow>()?.Object.FindDeep("okButton");
        if (next is null && !Scenes.FindComponents<TaskControl>().Exists(control => control.isBusy))
            next = Scenes.FindComponent<CharacterSelectWindow>()?.Object.FindDeep("okButton")
                ?? Scenes.FindComponent<CharacterCreateWindow>()?.Object.FindDeep("okButton")
                ?? Scenes.FindComponent<TitleWindow>()?.Object.FindDeep("tapToStartButton");
        if (next?.Get<Button>() is { } button)
            Click(button);
    }
}
