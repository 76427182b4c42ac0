using System.Globalization;

/// <summary>One step of a guide line: where it leads, and what ends it.</summary>
public sealed class GuideLineElement : ITableRecord
{
    /// <summary>From 6 on a step does not lead anywhere: it changes what the main screen shows, or marks the step after it.</summary>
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

    /// <summary>Each is a way to end the step: all of its quests or achievements together.</summary>
    public int[][] conditionIdList = [];

    /// <summary>The effect that stands at the target.</summary>
    public string makerEffectName = "";

    /// <summary>What is to be done next.</summary>
    public string missionDescText = "";

    /// <summary>With this deed done, the step is not needed any more.</summary>
    public int skipTriggerId;

    /// <summary>From farther away than one field, the ferry is taken.</summary>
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

    /// <summary>What is no number counts as 0.</summary>
    static int[] Numbers(string text, char separator, StringSplitOptions options = StringSplitOptions.None) =>
        [.. text.Split(separator, options).Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}
