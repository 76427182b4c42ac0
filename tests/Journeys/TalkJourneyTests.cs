public sealed class TalkJourneyTests : FieldJourney
{
    const int Skyarcher = 3;

    [Fact]
    public void APlayerTalksToPeopleAndTakesAJobThatLasts()
    {
        EnterField();
        Approach("Old Fennel");
        Press(KeyCode.Z, 0.05);
        ReadOn();

        var before = Own.playerStatus.maxHp;
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "level 5");
        Tap(Approach("Liselot"));
        Choose<JobCell>("Skyarcher");
        Choose<Button>("Take this job");
        Until(() => OnServer.Character.Job == Skyarcher && IsFree, "the new job");
        Assert.Equal((Skyarcher, "Skyarcher"), (Own.jobNo, Own.jobElement!.name));
        Assert.True(Own.playerStatus.maxHp > before);
        Assert.Contains(Messages, message => message.StartsWith("You are a Skyarcher now!", StringComparison.Ordinal));

        // Who has nothing to offer yet says so, and lets the player go.
        Tap(Approach("Tansy"));
        ReadOn();

        LogOut();
        EnterField();
        Assert.Equal(Skyarcher, Own.jobNo);
    }

    static PagedMessageWindow? Talk => Scenes.FindComponent<PagedMessageWindow>();
    static bool IsFree => UIManager.MainUIVisible && !SceneManager.invalidGamePlay && Scenes.FindComponent<FrameWindowController>() == null;

    void Choose<T>(string text) where T : Component
    {
        T? choice = null;
        Until(() => (choice = Scenes.FindComponents<T>().Find(part =>
            part.Object.ActiveInHierarchy && part.Object.GetAllBelow<Text>().Exists(label => label.Value == text))) != null, $"'{text}'");
        // Windows come into view softly.
        for (var end = Clock.Now + 0.5; Clock.Now < end;)
            Step();
        Click(choice!);
    }

    /// <summary>Walks up to somebody and looks at him.</summary>
    NPCController Approach(string name)
    {
        var npc = SceneManager.npcManager.Find(npc => npc.playerName == name)!;
        Until(() => npc.IsForceDisp && npc.avatarObject.Exists(), name);
        Until(() =>
        {
            Own.goal = npc.Transform.Position;
            return Vector3.Distance(npc.Transform.Position, Own.Transform.Position) < 2;
        }, $"a place before {name}");
        Own.goal = null;
        var way = npc.Transform.Position - Own.Transform.Position;
        Own.playerCamera.Reposition(Angles.ToRotation(new(20, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0)));
        Until(() => !Own.isAnyAction, "a free moment");
        return npc;
    }

    void Tap(NPCController npc)
    {
        Step();
        var point = Camera.Main!.WorldToScreen(npc.GetCenter());
        Input.MoveMouse(new(point.X, point.Y));
        Press(KeyCode.Mouse0, 0.03);
    }

    /// <summary>Turns the pages until the talk is over.</summary>
    void ReadOn()
    {
        Until(() => Talk != null, "a talk");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return IsFree;
        }, "the end of a talk");
    }
}
