using System.Globalization;

/// <summary>Table of the rules for each stage of a tournament.</summary>
public sealed class OfficialPvRulesData : DataParseAllDicAbstract<int, OfficialPvRulesElement>
{
    public override bool Create(byte[]? bytes) => Create("OfficialPvRules", bytes, reader => reader.ReadInt(), ReadElement, rule => rule.rule_no);

    public OfficialPvRulesElement? Find(int in_rule_no) => FindInternal(in_rule_no);
}

public sealed class OfficialPvRulesElement : ITableRecord
{
    public int rule_no, mapNo;
    public string description = "";

    /// <summary>Duration of a battle in seconds, and seconds for which it waits for its teams.</summary>
    public int game_time, wait_time = 60;

    /// <summary>Maximum number of members in a team, and number of teams in a battle.</summary>
    public byte team_max_num, join_team_max;

    /// <summary>Times of day between which battles take place.</summary>
    public string game_start_time = "", game_end_time = "";

    /// <summary>Maximum number of battles that a team may fight.</summary>
    public short battle_number_possible;
    public Vector3 portal1_pop_pos, portal2_pop_pos;

    public TimeSpan gameStartTime => TimeSpan.Parse(game_start_time, CultureInfo.InvariantCulture);
    public TimeSpan gameEndTime => TimeSpan.Parse(game_end_time, CultureInfo.InvariantCulture);

    // Only the time of day of these values is used. Their date has no meaning.
    public DateTime gameStartDate => DateTime.MinValue + gameStartTime;
    public DateTime gameEndDate => DateTime.MinValue + gameEndTime;

    /// <summary>Whether battles take place at this time of day.</summary>
    public bool IsOpen(DateTime t) => gameStartTime <= t.TimeOfDay && t.TimeOfDay < gameEndTime;

    public void Fields(RecordCodec c)
    {
        c.I32(ref rule_no);
        c.I32(ref mapNo, "Fields");
        c.Str16(ref description, rule_no, column: 1);
        c.I32(ref game_time);
        c.U8(ref team_max_num);
        c.U8(ref join_team_max);
        c.Str8(ref game_start_time);
        c.Str8(ref game_end_time);
        c.I16(ref battle_number_possible);
        c.Vector(ref portal1_pop_pos);
        c.Vector(ref portal2_pop_pos);
        if (c.More)
            c.I32(ref wait_time);
    }
}
