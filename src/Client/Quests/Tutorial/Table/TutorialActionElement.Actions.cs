// What a lesson teaches.
public partial class TutorialActionElement
{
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
        public StringTable.TableData wordingsKey { get; } =
            parameters.Length > 0 && Enum.TryParse<StringTable.TableData>(parameters[0], out var key) ? key : default;
    }

    public sealed class ShopGachaAction(string[] parameters) : Action
    {
        /// <summary>What is drawn.</summary>
        public int gachaNo { get; } = Number(parameters, 0);
    }

    public sealed class EquipUpgradeAction(string[] parameters) : Action
    {
        /// <summary>Where the thing is worn that shall become better.</summary>
        public EquipListResponsePacket.EquipParts equipPartId { get; } = (EquipListResponsePacket.EquipParts)Number(parameters, 0);

        /// <summary>Whether the way begins at the main menu.</summary>
        public bool isMenuFlow { get; } = parameters.Length > 1 && bool.Parse(parameters[1]);
    }

    public sealed class DungeonSkipAction(string[] parameters) : Action
    {
        public int dungeonNo { get; } = Number(parameters, 0);
    }
}
