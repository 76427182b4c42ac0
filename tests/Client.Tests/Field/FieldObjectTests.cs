/// <summary>Some objects of a map appear or vanish when a quest is completed.</summary>
public sealed class FieldObjectTests : FieldTest
{
    const int Field = 5, Quest = 7, Before = 1, After = 2, Always = 3;

    readonly Wardrobe _models;
    readonly List<int> _shown = [];

    public FieldObjectTests()
    {
        _models = new();
        // Object 1 belongs to the time before the quest is completed and object 2 to the time
        // after. Object 3 has no quest, so it must be visible in both cases.
        GlobalResources.instance.fieldObjectData.Fill(Thing(Before, 0), Thing(After, 1), Thing(Always, 0) with { quest_id = 0 });
        SceneManager.fieldObjectManager.onAdd.Add(thing => _shown.Add(thing.element.id));
    }

    static FieldObjectElement Thing(int id, byte state) =>
        new() { id = id, map_no = Field, position = new(id, 0, 0), resource_path = "item/1", quest_id = Quest, quest_state = state };

    /// <summary>
    /// Lists the ids of the active objects in ascending order, so the order in which they were
    /// created does not matter.
    /// </summary>
    static string Seen => string.Join(' ',
        Scenes.FindComponents<FieldObjectController>()
        .Where(thing => thing.Object.ActiveInHierarchy).Select(thing => thing.element.id).Order());

    void Enter()
    {
        var loading = SceneManager.inst.StartTask(SceneManager.fieldObjectManager.ResetFieldObjects(Field));
        // The limit of 20 frames makes a load that never finishes fail an assertion instead of
        // hanging the test run.
        for (var frame = 0; frame < 20 && !loading.IsDone; frame++)
            GameLoop.Step();
        GameLoop.Step();
    }

    public override void Dispose()
    {
        GlobalResources.instance.fieldObjectData.Clear();
        _models.Dispose();
        base.Dispose();
    }

    [Fact]
    public void CompletingQuestChangesVisibleMapObjects()
    {
        GameSystem.inst.questData.questInfoList.Add(new() { element = new() { questId = Quest } });
        Enter();
        Assert.Equal("1 3", Seen);
        GameSystem.inst.questData.OnQuestReport(Quest);
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal("2 3", Seen);
        // Ids are noted in the order in which objects are added, so object 2 comes last: it was
        // added by the quest report, not by loading the map.
        Assert.Equal([Before, Always, After], _shown);
        // Loading the map again shows that the completed quest is also respected when the objects
        // are built anew.
        Enter();
        Assert.Equal("2 3", Seen);
    }
}
