using GELM;

/// <summary>Whatever the server fails to do on a new player's way from the title into the world, the player gets there by pressing on.</summary>
public sealed class BrokenRoadTests : Journey
{
    // From the entry into the field on, BrokenLoginTests has the others.
    static readonly Type[] Steps =
        [typeof(FacebookGainCheckRequest), typeof(KpiEventRequest), typeof(ChrAddRequestPacket), typeof(ChrListRequestPacket), typeof(GetProcessMappingRequest)];

    static bool IsPlaying => NetManager.inst is { isLogin: true, isLoginWorking: false } && !SceneManager.invalidGamePlay;

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void EachStepMayFailOnce(bool isCut, bool isDone)
    {
        Begin();
        Until(() => Scenes.Active.Name == "SceneTitle", "the title");
        var whole = Steps.ToHashSet();
        Server.Requests.Swallows = (session, request) =>
        {
            if (!whole.Remove(request.GetType()))
                return false;
            // Then only the answer is lost, and for a new character also the list that would tell of it.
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

    // Now and then, as a player does who reads what is there.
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
