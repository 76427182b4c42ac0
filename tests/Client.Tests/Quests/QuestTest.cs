using GELM.Quest;

/// <summary>Base class for tests with quests in which the player has to defeat monsters or collect items.</summary>
public abstract class QuestTest : FieldTest
{
    protected const int Bell = 1, Ram = 2, Dew = 11, Wool = 12;

    protected QuestTest()
    {
        Tables.monsterData.Fill(new MonsterElement { monster_no = Bell, monster_jname = "Bell" }, new MonsterElement { monster_no = Ram, monster_jname = "Ram" });
        Tables.itemData.Fill(new ItemElement { itemNo = Dew, jpName = "Dew" }, new ItemElement { itemNo = Wool, jpName = "Wool" });
    }

    protected static GlobalResources Tables => GlobalResources.instance;
    protected static GELM.Quest.QuestData Quests => GameSystem.inst.questData;

    protected static QuestElement Defeat(int id, int count, int monster = Bell) =>
        new() { questId = id, name = $"Quest {id}", targetType = QuestElement.TargetType.Defeat, targetMobs = { [0] = new(monster, count) } };

    protected static QuestElement Collect(int id, int count, int item = Dew) =>
        new() { questId = id, name = $"Quest {id}", targetType = QuestElement.TargetType.Collect, targetItems = { [0] = new(item, count) } };

    /// <summary>Adds a quest to the player's quest list.</summary>
    protected static QuestInfo Have(QuestElement element, AcceptStatus status = AcceptStatus.Accept)
    {
        var quest = new QuestInfo { element = element, acceptStatus = status };
        Quests.questInfoList.Add(quest);
        return quest;
    }

    protected static void Run(System.Collections.IEnumerator steps)
    {
        var task = Quests.StartTask(steps);
        for (var i = 0; i < 120 && !task.IsDone; i++)
            GameLoop.Step();
        Assert.True(task.IsDone);
        Assert.Null(task.Error);
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        Tables.questData.Clear();
        base.Dispose();
    }
}
