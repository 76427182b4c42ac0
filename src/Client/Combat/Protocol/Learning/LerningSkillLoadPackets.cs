/// <summary>Requests the skills that the player's own character has learned.</summary>
public sealed class LerningSkillLoadRequest(bool isRequestAll, bool isRequestGage) : RequestPacket
{
    public bool request_all = isRequestAll;
    public bool request_gage = isRequestGage;

    public override void Body(Codec c)
    {
        c.Bool(ref request_all);
        c.Bool(ref request_gage);
    }
}

public sealed class LerningSkillLoadResponsePacket : ResponsePacket
{
    public int[]? skillitem_noS = [];
    public ChargeInfo[]? charge_infoS = [];

    /// <summary>ID of the character that has the skills; 0 for the player's own character.</summary>
    public int player_no;
    public int[]? slot_skillitem_noS = [], reincarnation_bonus_skillitem_noS = [], featureRing_skillitem_noS = [];
    public ItemLearningSkillInfo[]? item_learning_skill_infos = [];

    /// <summary>All learned skills. Rechargeable skills include their current charge.</summary>
    public IEnumerable<LerningSkillInfo> infoS => skillitem_noS!.Select(no =>
        Array.FindLast(charge_infoS!, charge => charge.skillitem_no == no) is { skillitem_no: > 0 } charge
            ? new LerningSkillInfo(no, TimeSpan.FromMilliseconds(charge.charged_milliseconds), charge.enable)
            : new LerningSkillInfo(no));

    /// <summary>A learned skill. Rechargeable skills also have a current charge, which falls while they are switched on.</summary>
    public readonly record struct LerningSkillInfo(int skillitem_no, TimeSpan charged_time = default, bool? enable = null);

    /// <summary>Current charge of a rechargeable skill.</summary>
    public struct ChargeInfo
    {
        public int skillitem_no;
        public int charged_milliseconds;
        public bool enable;
    }

    /// <summary>A skill that an item gives to the character for a while, and the time at which it is lost again.</summary>
    public struct ItemLearningSkillInfo
    {
        public int skillitem_no;
        public DateTime enable_time;
    }

    public override void Body(Codec c)
    {
        c.List16(ref skillitem_noS, Number);
        if (c.More())
            Charges(c);
        if (c.More())
            c.I32(ref player_no);
        if (c.More())
            c.List32(ref slot_skillitem_noS, Number);
        if (c.More())
            c.List32(ref reincarnation_bonus_skillitem_noS, Number);
        if (c.More())
            c.List32(ref featureRing_skillitem_noS, Number);
        if (c.More())
            c.List32(ref item_learning_skill_infos, (c, ref info) =>
            {
                c.I32(ref info.skillitem_no);
                c.LocalUnixMs(ref info.enable_time);
            });
    }

    void Charges(Codec c)
    {
        var hasCharges = charge_infoS is { Length: > 0 };
        c.Bool(ref hasCharges);
        if (hasCharges)
            c.List16(ref charge_infoS, (c, ref info) =>
            {
                c.I32(ref info.skillitem_no);
                c.I32(ref info.charged_milliseconds);
                c.Bool(ref info.enable);
            });
    }

    static void Number(Codec c, ref int number) => c.I32(ref number);
}
