using System.Globalization;

/// <summary>A step of the guide line (the game's directions for players): its destination, and the condition that completes it.</summary>
public sealed class GuideLineElement : ITableRecord
{
    /// <summary>
    /// Types of destinations. Steps with a value of 6 or higher have no destination: they change the buttons on the main screen, or draw
    /// attention to the step after them.
    /// </summary>
    public enum TargetType : byte
    {
        None, Npc, NpcShopNo, Portal, PortalTrans, Position,
        VisibleMainButton, VisibleSubButton, VisibleShopButton,
        InformMainButton, InformSubButton, InformShopButton, InformAutoGuide, InformText,
    }

    public enum ConditionType : byte { None, QuestAccept, QuestProgress100, QuestReport, AchieveClear }

    public struct TargetInfo
    {
        public TargetType type;
        public NPCType npcType;
        public int id;
        public Vector3 position;
    }

    static readonly Version VersionWithGroups = new(2, 0, 0, 4);

    public int guideID;
    public int groupdId = 1;
    public int[] showFieldsNo = [];
    public TargetInfo targetInfo;
    public Color lineColor;
    public ConditionType conditionType;

    /// <summary>Groups of quest or achievement IDs. The step is complete when everything in any one of the groups is completed.</summary>
    public int[][] conditionIdList = [];

    /// <summary>Name of the visual effect that marks the destination.</summary>
    public string makerEffectName = "";

    /// <summary>Text on the main screen that tells the player what to do.</summary>
    public string missionDescText = "";

    /// <summary>ID of the achievement that makes the step unnecessary.</summary>
    public int skipTriggerId;

    /// <summary>Whether the player is led to the ferry if the destination is not on this map or the next one.</summary>
    public bool isUseTransportNpc;
    public bool forceNpcTalk;

    public bool isQuestTarget => conditionType is ConditionType.QuestAccept or ConditionType.QuestProgress100 or ConditionType.QuestReport;

    public bool CheckConditionId(int targetId) => Array.Exists(conditionIdList, ids => ids.Contains(targetId));

    public void Fields(RecordCodec c)
    {
        c.I32(ref guideID);
        showFieldsNo = Numbers(c.Str8("showFieldsNo"), '|', StringSplitOptions.RemoveEmptyEntries);
        c.Refer(nameof(showFieldsNo), "Fields", showFieldsNo);
        c.U8(ref targetInfo.type, name: "targetType");
        c.I32(ref targetInfo.id, targetInfo.type == TargetType.Npc ? "NPCs" : null, "targetId");
        c.U8(ref targetInfo.npcType, name: "targetNpcType");
        c.Vector(ref targetInfo.position, "targetPosition");
        var rgb = new byte[3];
        c.Each(rgb, static (RecordCodec c, ref byte part) => c.U8(ref part), "lineColor");
        lineColor = new(rgb[0] / 255f, rgb[1] / 255f, rgb[2] / 255f);
        c.U8(ref conditionType);
        var conditionId = 0;
        c.I32(ref conditionId);
        c.Str8(ref makerEffectName, "Effects");
        c.Str8(ref missionDescText, guideID, column: 1);
        c.I32(ref skipTriggerId, "Acheivements");
        c.Bool(ref isUseTransportNpc);
        conditionIdList = [.. $"{conditionId}{c.Str8("furtherConditionIds")}".Split('|').Select(way => Numbers(way, '&'))];
        c.Refer(nameof(conditionId), isQuestTarget ? "Quests" : "Acheivements", conditionIdList.SelectMany(ids => ids));
        c.Bool(ref forceNpcTalk);
        if (c.version >= VersionWithGroups)
            c.I32(ref groupdId, "GuideLineGroup");
    }

    /// <summary>Reads a list of numbers from text. Parts that are not a number count as 0.</summary>
    static int[] Numbers(string text, char separator, StringSplitOptions options = StringSplitOptions.None) =>
        [.. text.Split(separator, options).Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}
