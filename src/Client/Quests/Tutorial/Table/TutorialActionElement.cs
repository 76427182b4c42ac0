using System.Globalization;

/// <summary>A tutorial lesson: its trigger, its subject, and the achievements that make it unnecessary.</summary>
public sealed class TutorialActionElement : ITableRecord
{
    const int ActionParameters = 1, SkipConditions = 3;

    public int id;

    public Trigger? trigger { get; set; }
    public Action? action { get; set; }

    /// <summary>Groups of achievement IDs. If all achievements of any one group are completed, the lesson is unnecessary.</summary>
    public int[][] skipAchieveNos { get; private set; } = [];

    public TriggerType triggerType => trigger?.triggerType ?? TriggerType.None;
    public ActionType actionType => action?.actionType ?? ActionType.None;

    public void Fields(RecordCodec c)
    {
        var actionType = ActionType.None;
        var triggerType = TriggerType.None;
        c.I32(ref id);
        c.I32(ref actionType);
        c.I32(ref triggerType);
        var triggerParameters = Pieces(c.Str16("triggerParameters"));
        trigger = Trigger.Create(triggerType, triggerParameters);
        if (TableOf(triggerType) is { } table)
            c.Refer(nameof(triggerParameters), table, Number(triggerParameters, 0));
        var actionParameters = Pieces(c.buildVersion >= ActionParameters ? c.Str16("actionParameters") : "");
        action = Action.Create(actionType, actionParameters);
        if (actionType is ActionType.ShopGacha or ActionType.DungeonSkip)
            c.Refer(nameof(actionParameters), actionType == ActionType.ShopGacha ? "ShopDraws" : "ChallengeDungeon", Number(actionParameters, 0));
        if (c.buildVersion >= SkipConditions && c.Str16(nameof(skipAchieveNos)) is var skips && !string.IsNullOrWhiteSpace(skips))
            skipAchieveNos = [.. skips.Split('|').Select(group => group.Split('&').Select(NumberOrZero).ToArray())];
        c.Refer(nameof(skipAchieveNos), "Acheivements", skipAchieveNos.SelectMany(group => group));
    }

    // Name of the table that contains the ID in the trigger's first parameter.
    static string? TableOf(TriggerType type) => type switch
    {
        TriggerType.NpcTalk or TriggerType.NpcAreaIn => "NPCs",
        TriggerType.AreaIn or TriggerType.FieldIn => "Fields",
        TriggerType.QuestAccept or TriggerType.QuestReport => "Quests",
        TriggerType.TutorialEnd => "TutorialAction",
        TriggerType.AchieveClear => "Acheivements",
        _ => null,
    };

    static string[] Pieces(string parameters) => parameters.Split(',', StringSplitOptions.RemoveEmptyEntries);
    static int Number(string[] pieces, int index) => pieces.Length > index ? int.Parse(pieces[index], CultureInfo.InvariantCulture) : 0;
    static float Metres(string piece) => float.Parse(piece, CultureInfo.InvariantCulture);
    static int NumberOrZero(string piece) => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : 0;

    // Subjects of tutorial lessons.

    public enum ActionType
    {
        Empty = -1,
        None,
        RecommendEquip,
        EquipUpgrade,
        EquipEvolution,
        QuestAccept,
        QuestReport,
        ShopGacha,
        ShopBoxReceive,
        StatusUp,
        SkillLearn = 10,
        EquipArousal,
        EquipRefine,
        EquipLimitOver,
        SkillShortcut,
        RecommendAutoEquip,
        AchieveAutoReceiveOpen,
        AchieveAutoReceive,
        DungeonSkip,
        WordingsTalk,
    }

    public class Action
    {
        public ActionType actionType { get; private set; }

        public static Action Create(ActionType type, string[] parameters)
        {
            var made = type switch
            {
                ActionType.WordingsTalk => new WordingsTalkAction(parameters),
                ActionType.EquipUpgrade or ActionType.EquipEvolution or ActionType.EquipArousal or ActionType.EquipRefine or ActionType.EquipLimitOver =>
                    new EquipUpgradeAction(parameters),
                ActionType.ShopGacha => new ShopGachaAction(parameters),
                ActionType.DungeonSkip => new DungeonSkipAction(parameters),
                _ => new Action(),
            };
            made.actionType = type;
            return made;
        }
    }

    public sealed class WordingsTalkAction(string[] parameters) : Action
    {
        /// <summary>Key of the lesson's text in the string table.</summary>
        public string key { get; } = parameters.Length > 0 ? parameters[0] : "";

        /// <summary>Whether the text exists, either in the general string table or among the texts of a feature.</summary>
        public bool isKnown => StringTable.GetDefined(key) != StringTable.TableData.NONE_DATA || StringTable.SystemTextNames.Contains(key);

        public string text => StringTable.GetSystemString(key, StringTable.GetStringTable(key));
    }

    public sealed class ShopGachaAction(string[] parameters) : Action
    {
        /// <summary>ID of the shop's prize draw that the lesson explains.</summary>
        public int gachaNo { get; } = Number(parameters, 0);
    }

    public sealed class EquipUpgradeAction(string[] parameters) : Action
    {
        /// <summary>Equipment slot whose item the player improves in the lesson.</summary>
        public EquipListResponsePacket.EquipParts equipPartId { get; } = (EquipListResponsePacket.EquipParts)Number(parameters, 0);

        /// <summary>Whether the lesson begins with opening the main menu.</summary>
        public bool isMenuFlow { get; } = parameters.Length > 1 && bool.Parse(parameters[1]);
    }

    public sealed class DungeonSkipAction(string[] parameters) : Action
    {
        public int dungeonNo { get; } = Number(parameters, 0);
    }

    // Events that trigger tutorial lessons.

    public enum TriggerType { None, NpcTalk, AreaIn, TutorialEnd, QuestAccept, QuestReport, NpcAreaIn, FieldIn, AchieveClear }

    /// <summary>Base class of triggers. It is also used for lessons that are never triggered.</summary>
    public class Trigger
    {
        public TriggerType triggerType { get; private set; }

        public static Trigger Create(TriggerType type, string[] parameters)
        {
            Trigger made = type switch
            {
                TriggerType.NpcTalk => new NpcTalkTrigger { npcNo = Number(parameters, 0) },
                TriggerType.TutorialEnd => new TutorialEndTrigger { tutorialNo = Number(parameters, 0) },
                TriggerType.QuestAccept => new QuestAcceptTrigger { questNo = Number(parameters, 0) },
                TriggerType.QuestReport => new QuestReportTrigger { questNo = Number(parameters, 0) },
                TriggerType.FieldIn => new FieldInTrigger { fieldNo = Number(parameters, 0) },
                TriggerType.AchieveClear => new AchieveClearTrigger { achieveNo = Number(parameters, 0) },
                TriggerType.NpcAreaIn => parameters.Length < 2 ? new NpcAreaInTrigger()
                    : new NpcAreaInTrigger { npcNo = Number(parameters, 0), areaRadius = Metres(parameters[1]) },
                TriggerType.AreaIn => parameters.Length < 5 ? new AreaInTrigger { fieldNo = Number(parameters, 0) }
                    : new AreaInTrigger
                    {
                        fieldNo = Number(parameters, 0),
                        centerPosition = new(Metres(parameters[1]), Metres(parameters[2]), Metres(parameters[3])),
                        areaRadius = Metres(parameters[4]),
                    },
                _ => new(),
            };
            if (made.GetType() != typeof(Trigger))
                made.triggerType = type;
            return made;
        }
    }

    public sealed class NpcTalkTrigger : Trigger
    {
        public int npcNo { get; init; }
    }

    public sealed class AreaInTrigger : Trigger
    {
        public int fieldNo { get; init; }
        public Vector3 centerPosition { get; init; }
        public float areaRadius { get; init; }
    }

    public sealed class TutorialEndTrigger : Trigger
    {
        public int tutorialNo { get; init; }
    }

    public sealed class QuestAcceptTrigger : Trigger
    {
        public int questNo { get; init; }
    }

    public sealed class QuestReportTrigger : Trigger
    {
        public int questNo { get; init; }
    }

    public sealed class NpcAreaInTrigger : Trigger
    {
        public int npcNo { get; init; }
        public float areaRadius { get; init; }
    }

    public sealed class FieldInTrigger : Trigger
    {
        public int fieldNo { get; init; }
    }

    public sealed class AchieveClearTrigger : Trigger
    {
        public int achieveNo { get; init; }
    }
}
