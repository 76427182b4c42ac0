/// <summary>A map of the game world and its rules.</summary>
public sealed class FieldElement : TableSetMember, ITableRecord
{
    public const int PVP_ENTRANCE_NO = 10004;
    public const int SIEGE_ENTRANCE_NO = 10005;

    /// <summary>First ID of maps that are never public, such as dungeons and arenas: they exist only as private copies.</summary>
    public const int FirstPrivateNo = 30000;

    public enum AutoHuntType { Non, Free, Monthly }

    public int field_no;
    public string field_jname = "";
    public string landscape = "";
    public string bgm_name = "";
    public FieldVsRule field_rule;
    public FieldType field_type;
    public int capacity;
    public string hightMap = "";
    public string add_attr = "";
    public bool is_dual_floor;
    public bool userraid_start;
    public bool is_hide_minimap;
    public bool is_death_Penalty = true;
    public bool is_revive;
    public bool heal_item_use;
    public bool disp_bar_info;
    public int fixedShortcutNo;
    public int mobCapacity;
    public int appropriateLevel;
    public bool mount_available;
    public bool ignore_expand_minimap;
    public AutoHuntType autoHuntType;
    public int mobDrawNMax;
    public bool isRevive;
    public int reviveWaitTime;
    public int reviveItemMo;
    public int limitLevelMax;
    public int limitLevelMin;

    public bool isLobby => field_type == FieldType.Lobby;

    /// <summary>Whether players fight each other on this map.</summary>
    public bool isPvRule => field_rule is >= FieldVsRule.PvP and <= FieldVsRule.OfficialGvGT
        or FieldVsRule.DeathmatchRanking or FieldVsRule.GvGRanking or FieldVsRule.LimitedGvGRanking;

    /// <summary>
    /// Cooldown of an item on this map, in seconds. In battles for a fort, all items have the same cooldown instead of their own.
    /// </summary>
    public float WaitAfter(ItemElement item) => item.cooltime <= 0 ? 0
        : tables.siegeFortsData.FindFromAttackFortFieldNo(field_no) is not null ? tables.constData.siegeItemUsedCoolTime
        : item.cooltime * (isPvRule ? tables.constData.pvItemUsedCoolTime : 1);

    /// <summary>Whether the map is a town, a player's house, a guild hall or a farm. Players can travel anywhere from there.</summary>
    public bool isPeaceful => field_type is FieldType.Lobby or FieldType.MyRoom;

    public bool is_random_dungeon => field_type is FieldType.Random or FieldType.Labyrinth;
    public bool hasLimitLevel => limitLevelMin >= 1 || limitLevelMax > 0;

    public bool is_non_rule_map => tables.constData.nonRuleMaps.Contains(field_no);

    public bool is_international_special_map =>
        field_no is PVP_ENTRANCE_NO or SIEGE_ENTRANCE_NO || tables.siegeFortsData.FindFromAttackFortFieldNo(field_no) is not null || is_non_rule_map;

    /// <summary>Text with the levels that are allowed to enter the map; empty if there is no limit.</summary>
    public string limitLevelText
    {
        get
        {
            var name = StringTable.GetStringTable(StringTable.TableData.TechBattleMenuUI23);
            return (limitLevelMin > 0, limitLevelMax > 0) switch
            {
                (false, true) => $"{name}:Lv1～Lv{limitLevelMax}",
                (true, false) => $"{name}:Lv{limitLevelMin}～ ",
                (true, true) => $"{name}:Lv{limitLevelMin}～Lv{limitLevelMax}",
                _ => "",
            };
        }
    }

    public bool CheckLimitLevel(int targetLevel) =>
        (limitLevelMin <= 0 || targetLevel >= limitLevelMin) && (limitLevelMax < 1 || targetLevel <= limitLevelMax);

    public void Fields(RecordCodec c)
    {
        c.I32(ref field_no);
        SkipTexts(c, 3);
        c.Str8(ref field_jname, field_no, column: 1);
        SkipTexts(c, 2);
        c.Str8(ref landscape, "maps");
        c.Str8(ref bgm_name, "sounds");
        landscape = DataAbstract.OptimizeBundlePath(landscape);
        bgm_name = DataAbstract.OptimizeBundlePath(bgm_name);
        c.I16(ref field_rule);
        c.U8(ref field_type);
        c.I16(ref capacity);
        c.Str8(ref hightMap);
        c.Str8(ref add_attr);
        c.Bool(ref is_dual_floor);
        c.Bool(ref userraid_start);
        c.Bool(ref is_hide_minimap);
        var no_death_penalty = !is_death_Penalty;
        c.Bool(ref no_death_penalty);
        is_death_Penalty = !no_death_penalty;
        c.Bool(ref is_revive);
        c.Bool(ref heal_item_use);
        c.Bool(ref disp_bar_info);
        c.I32(ref fixedShortcutNo, "FixedShortcut");
        c.Skip(1);
        c.I16(ref mobCapacity);
        SkipTexts(c, 2);
        c.Skip(1);
        c.I16(ref appropriateLevel);
        c.Skip(1);
        c.Bool(ref mount_available);
        c.Bool(ref ignore_expand_minimap);
        c.I32(ref autoHuntType);
        c.I32(ref mobDrawNMax);
        if (c.buildVersion >= 21)
        {
            c.Bool(ref isRevive);
            c.I32(ref reviveWaitTime);
            c.I32(ref reviveItemMo);
        }
        if (c.buildVersion >= 22)
        {
            c.I32(ref limitLevelMax);
            c.I32(ref limitLevelMin);
        }
    }

    static void SkipTexts(RecordCodec c, int count)
    {
        for (var i = 0; i < count; i++)
            c.SkipStr8();
    }
}
