using static NPCElement;

/// <summary>Table of the texts that NPCs say. The text depends on the player and on the number of previous conversations.</summary>
public sealed class NpcTextData : DataParseRecordListAbstract<int, NpcTextElement>
{
    public override bool Create(byte[]? bytes) => Create("NpcTexts", bytes, ReadNpc, ReadElement, text => text.npc_no);

    public NpcTextElement? Find(int npc_no) => FindInternal(npc_no).FirstOrDefault();
    public List<NpcTextElement> FindAll(int npcNo) => FindInternal(npcNo);

    public string GetText(int npc_no, int num_lv, int reincarnation_count = 0) =>
        FindInternal(npc_no).Find(text => text.IsFor(num_lv, reincarnation_count))?.text ?? "";

    public string GetText(int npc_no, byte sp_con) => FindInternal(npc_no).Find(text => text.special_conditions == sp_con)?.text ?? "";

    /// <summary>
    /// Text for a completed quest. IDs above 255 do not fit into the conditions. They are given as a minimum level, with the maximum 0, so that
    /// the text fits no level.
    /// </summary>
    public string GetThanks(int npc_no, int questId) => questId <= byte.MaxValue ? GetText(npc_no, (byte)questId)
        : FindInternal(npc_no).Find(text => text.raise_lv_min == questId && text.raise_lv_max == 0)?.text ?? "";

    public string GetRandomText(int npc_no) => Any(FindInternal(npc_no).FindAll(text => text.text_type == NpcTextType.Rundom));

    public string GetRandomText(int npc_no, int num_lv, int reincarnation_count = 0) => Any(FindInternal(npc_no)
        .FindAll(text => text.text_type == NpcTextType.Rundom && text.IsFor(num_lv, reincarnation_count)));

    /// <summary>Text for a number of previous conversations. If there are no more texts, the last one is repeated.</summary>
    public string GetCountText(int npc_no, int count)
    {
        var texts = FindInternal(npc_no).FindAll(text => text.text_type == NpcTextType.CountUp);
        if (texts.Find(text => text.special_conditions == count) is { } exact)
            return exact.text;
        return texts.MaxBy(text => text.special_conditions) is { } last && last.special_conditions < count ? last.text : "";
    }

    static int ReadNpc(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }

    static string Any(List<NpcTextElement> texts) => texts.Count == 0 ? "" : texts[GameRandom.Range(0, texts.Count)].text;
}

public sealed class NpcTextElement : ITableRecord
{
    public int text_no, npc_no;
    public int raise_lv_min, raise_lv_max;
    public string text = "";

    /// <summary>
    /// Number of previous conversations, or an ID that selects the text, for example of the completed quest for which the NPC thanks the
    /// player.
    /// </summary>
    public byte special_conditions;
    public NpcTextType text_type;

    /// <summary>Minimum and maximum number of the player's rebirths; below 0 for no limit.</summary>
    public int raise_reincarnation_count_min, raise_reincarnation_count_max;

    public bool IsFor(int level, int reincarnations) =>
        (raise_reincarnation_count_min < 0 || reincarnations >= raise_reincarnation_count_min)
        && (raise_reincarnation_count_max < 0 || reincarnations <= raise_reincarnation_count_max)
        && level >= raise_lv_min && level <= raise_lv_max;

    public void Fields(RecordCodec c)
    {
        c.I32(ref text_no);
        c.I32(ref npc_no, "NPCs");
        c.I32(ref raise_lv_min);
        c.I32(ref raise_lv_max);
        c.Str16(ref text, text_no, column: 1);
        c.U8(ref special_conditions);
        c.U8(ref text_type);
        c.I32(ref raise_reincarnation_count_min);
        c.I32(ref raise_reincarnation_count_max);
    }
}
