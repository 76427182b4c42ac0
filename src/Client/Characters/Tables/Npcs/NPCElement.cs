using System.Globalization;

/// <summary>An NPC or an object on the map that can be talked to.</summary>
public sealed class NPCElement : TableSetMember, ITableRecord
{
    public enum NpcTextType : byte { None, Normal, Rundom, CountUp }

    /// <summary>Values of <see cref="objType"/>.</summary>
    public const byte Person = 1, Thing = 2;

    bool _isQuestShowing;
    int _questNo;

    public int npcNo;
    public NPCType npcType;
    public string name = "";
    public int fieldNo;
    public Vector3 position;
    public float directionY;
    public readonly List<int> shopNos = [];
    public int eventNo, helpNo;
    public float tall;
    public string message1 = "", message2 = "", message3 = "";
    public string modelPath = "";
    public byte objType;
    public string tap_start_motion_name = "", event_end_motion_name = "";
    public string resident_effect_id = "";
    public string iconName = "";
    public Vector2 iconAdjust;
    public NpcTextType textType;
    public string permitLangCSV = "";
    public bool receive_damage;
    public int custom_id;
    public int showConditionId, hideConditionId;
    public int showLevel, hideLevel;
    public NPCConditionType showCondition, hideCondition;

    /// <summary>Times at which the NPC is present. Without a schedule it is always present.</summary>
    public ScheduleElementHandler activeSchedule { get; private set; } = new();

    public int shopNo => shopNos.Count > 0 ? shopNos[0] : 0;
    public bool is_custom_npc => custom_id > 0;
    public CustomNPCElement? custom_element => tables.customNPCData.Find(custom_id);
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);

    /// <summary>Whether the NPC exists for players of this level.</summary>
    public bool IsForLevel(int level) => (showLevel < 1 || level >= showLevel) && (hideLevel < 1 || level <= hideLevel);

    public bool CheckDispTime(DateTime time) => activeSchedule.CheckEnable(time);

    public bool ContainShopNo(int targetShopNo) => targetShopNo == 0 || shopNo == 0 || shopNos.Contains(targetShopNo);

    public void Fields(RecordCodec c)
    {
        c.I32(ref npcNo);
        c.U8(ref npcType);
        c.Str8(ref name, npcNo, column: 1);
        c.I32(ref fieldNo, "Fields");
        c.Vector(ref position);
        c.F32(ref directionY);
        var shopNo = 0;
        c.I32(ref shopNo);
        c.I32(ref eventNo);
        c.I32(ref helpNo, "HelpBook");
        c.F32(ref tall);
        c.Str16(ref message1, npcNo, column: 2);
        c.Str16(ref message2, npcNo, column: 3);
        c.Str16(ref message3, npcNo, column: 4);
        c.Str8(ref modelPath, "models");
        modelPath = DataAbstract.OptimizeBundlePath(modelPath);
        c.U8(ref objType);
        c.Str8(ref tap_start_motion_name, "motions");
        c.Str8(ref event_end_motion_name, "motions");
        c.Str8(ref resident_effect_id, "Effects");
        c.Str8(ref iconName, "icons");
        var iconX = iconAdjust.X;
        var iconY = iconAdjust.Y;
        c.F32(ref iconX);
        c.F32(ref iconY);
        iconAdjust = new(iconX, iconY);
        c.U8(ref textType);
        c.Str8(ref permitLangCSV);
        c.Bool(ref receive_damage);
        Conditions(c);
        var start = DateAndTime(c, "scheduleStart");
        var end = DateAndTime(c, "scheduleEnd");
        shopNos.AddRange([shopNo, .. c.Str8("furtherShopNos").Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(no => int.Parse(no, CultureInfo.InvariantCulture))]);
        c.U8(ref showCondition);
        c.U8(ref hideCondition);
        c.Refer(nameof(showConditionId), TableOf(showCondition), [showConditionId]);
        c.Refer(nameof(hideConditionId), TableOf(hideCondition), [hideConditionId]);
        var scheduleNo = 0;
        if (c.buildVersion >= 12)
            c.I32(ref scheduleNo, "ScheduleSetting");
        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
        UseQuest();
    }

    static string TableOf(NPCConditionType condition) => condition == NPCConditionType.ACHIEVE_ACCEPT ? "Acheivements" : "Quests";

    void Conditions(RecordCodec c)
    {
        c.Bool(ref _isQuestShowing);
        c.I32(ref _questNo, "Quests");
        c.I32(ref custom_id, "CustomNPC");
        c.I32(ref showConditionId);
        c.I32(ref hideConditionId);
        c.I16(ref showLevel);
        c.I16(ref hideLevel);
    }

    // If the record names a quest in its own field, this quest decides whether the NPC is shown or hidden, instead of the general
    // condition.
    void UseQuest()
    {
        if (_questNo <= 0)
            return;
        if (_isQuestShowing)
        {
            showConditionId = _questNo;
            showCondition = NPCConditionType.QUEST_CLEAR;
        }
        else
        {
            hideConditionId = _questNo;
            hideCondition = NPCConditionType.QUEST_CLEAR;
        }
    }

    static DateTime? DateAndTime(RecordCodec c, string name)
    {
        var date = c.Str8(name);
        var time = c.Str8(name + "OfDay");
        return date.Length == 0 ? null : DataAbstract.TryParseDateTime($"{date} {time}");
    }
}
