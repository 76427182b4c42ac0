/*
 * Tests how the cave changes with a quest and with the player's position. In the first test the
 * client accepts and reports the quest, while kills and items are counted directly on the server,
 * so no fighting is needed. In the second one the server moves the character and the client's list
 * of NPCs is watched. GoTo, WarpTo and Wait return only when the client has caught up, so the
 * checks after them do not read an old state.
 */
using static ServerApiResult;

/// <summary>The quests in the kiln's cave tell the story of an unlit lamp and of a man who came back for his cat.</summary>
public sealed class CaveQuestJourneyTests : FieldJourney
{
    const int Steps = 10102, Kiln = 10103, Ledge = 10104;
    const int FlatLamp = 12, Sister = 163, Gloomwing = 14, LampDust = 4010031, Digger = 757;

    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;
    static MainTowerTransportElement Ferry => GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(0, Ledge)!;

    [Fact]
    public void CompletingQuestLightsLampAndUnlocksFerryDestination()
    {
        EnterField();
        GrowTo(15);
        OnServer!.Character.DoneQuests[FlatLamp] = default;
        GoTo(Kiln);
        var dark = Assert.Single(Scenes.FindComponents<FieldObjectController>()).element;
        Assert.Equal("", dark.icon_name);
        Assert.False(Ferry.CheckClearCondition());

        GoTo(Steps);
        // Starts as a failure, so that accepting cannot pass without an answer.
        var result = GAMEAPIRESULT_FAIL;
        Wait(Quests.QuestAccept(answer => result = answer, Sister, true));
        Assert.Equal(GAMEAPIRESULT_OK, result);
        OnServer.Bag.Add(Server.Tables.itemData.Find(LampDust)!, 8);
        LocalServer.Quests.CountItem(OnServer, LampDust);
        for (var i = 0; i < 5; i++)
            LocalServer.Quests.CountKill(OnServer, Gloomwing);
        Wait(Quests.QuestReport(answer => result = answer.result, Sister, false, 0));
        Assert.Equal(GAMEAPIRESULT_OK, result);

        GoTo(Kiln);
        var lit = Assert.Single(Scenes.FindComponents<FieldObjectController>()).element;
        // The map was left and entered again, so this is a new look at it. The equal position
        // shows that the lit object is the one that was dark before.
        Assert.True(lit.position == dark.position && lit.icon_name.Length > 0);
        Assert.True(Ferry.CheckClearCondition());
    }

    [Fact]
    public void NpcAppearsWhenPlayerEntersPassageAndLeavesAfterwards()
    {
        EnterField();
        GrowTo(30);
        GoTo(Kiln);
        Assert.Null(Find());
        WarpTo(new(-13, 0, 19.5f));
        Until(() => Find() is { isRendering: true }, "the digger", seconds: 10);
        Tap(Approach("The digger"));
        ReadOn();
        // This spot is about 8.3 from the first one: 7 along X and 4.5 along Z.
        WarpTo(new(-6, 0, 15));
        Until(() => Find() is null, "his farewell", seconds: 10);
    }

    /// <summary>
    /// Gives null while the digger is absent, which the test expects both at first and at the end.
    /// </summary>
    static NPCController? Find() => SceneManager.npcManager.Find(person => person.NpcElement.npcNo == Digger);

    void WarpTo(Vector3 place)
    {
        OnServer!.Warp(place);
        Until(() => Vector3.Distance(Own.Transform.Position, place) < 1, "that place", seconds: 5);
    }

    /// <summary>
    /// The field number alone is not enough; IsPlaying must hold too before anything in the scene
    /// is looked at.
    /// </summary>
    void GoTo(int field)
    {
        Travel.Send(OnServer!, Places.At(Server, field, 0));
        Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
    }

    /// <summary>
    /// Runs a client coroutine on the own player and polls it, since a test method cannot yield.
    /// </summary>
    void Wait(System.Collections.IEnumerator task)
    {
        var running = Own.StartTask(task);
        Until(() => running.IsDone, "an answer", seconds: 10);
    }
}
