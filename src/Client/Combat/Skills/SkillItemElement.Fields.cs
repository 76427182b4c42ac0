using System.Globalization;

public partial class SkillItemElement : TableSetMember, ITableRecord
{
    const int MorePreconditions = 31, OneFeature = 32, PartyBuffs = 33, FeatureList = 34;

    public void Fields(RecordCodec c)
    {
        c.I32(ref skill_item_no);
        c.SkipStr8();
        c.SkipStr8();
        c.Str8(ref japanese_name, skill_item_no, column: 1);
        c.Str8(ref japanese_description, skill_item_no, column: 2);
        c.U8(ref skill_level);
        c.U8(ref trigger);
        c.Skip(2);
        Part(c, precondition_skill_item_no, 0, 3, "precondition_skill_item_no", (c, ref no) => c.I32(ref no, "SkillItems"));
        Charges(c);
        c.Str8(ref icon_texture_name, "skill icons");
        Part(c, usedWeapons, 0, 18, "usedWeapons", (c, ref used) => c.U8(ref used));
        c.I32(ref costPoint);
        c.I16(ref limitLv);
        c.SkipStr8();
        c.I32(ref skillboost_buff_id, "BuffEx");
        c.I32(ref skillboost_cooldown_time);
        c.I32(ref skillboost_cost_jexp);
        c.U8(ref isMasterRegist);
        c.SkipStr8();
        c.Str8(ref branchType, skill_item_no, column: 3);
        Part(c, usedDualType, 1, 8, "usedDualType", (c, ref used) => c.U8(ref used));
        c.U8(ref condition_display);
        c.U8(ref usedWeapons[18], name: "usedWeapon19");
        Part(c, usedDualType, 9, 2, "moreUsedDualType", (c, ref used) => c.U8(ref used));
        c.I32(ref clear_quest_no, "Quests");
        c.Each(leftWeapons, (c, ref fits) => c.Bool(ref fits));
        c.Bool(ref unique_flg);
        c.I32(ref limit_reincarnation_count_min);
        c.Bool(ref is_not_exec_lobby);
        c.Bool(ref awakenSkill);
        c.SkipStr8();
        var isDash = IsDashSkill;
        c.Bool(ref isDash);
        IsDashSkill = isDash;
        c.Bool(ref is_skill_on_transform);
        c.Str8(ref frame_name);
        var jobs = c.Str16("learnJobNos");
        isForAllJobs = jobs.Length == 0;
        learnJobNos = Numbers(jobs);
        c.Refer(nameof(learnJobNos), "Features", learnJobNos);
        Costs(c);
        Later(c);
    }

    void Charges(RecordCodec c)
    {
        c.Str8(ref charge0_normal_skill_id, "skills");
        c.Str8(ref charge0_jumpping_skill_id, "skills");
        c.Str8(ref charge0_riding_skill_id, "skills");
        c.F32(ref charge1_charge_time);
        c.Str8(ref charge1_normal_skill_id, "skills");
        c.Str8(ref charge1_jumpping_skill_id, "skills");
        c.Str8(ref charge1_riding_skill_id, "skills");
        c.F32(ref charge2_charge_time);
        c.Str8(ref charge2_normal_skill_id, "skills");
        c.Str8(ref charge2_jumpping_skill_id, "skills");
        c.Str8(ref charge2_riding_skill_id, "skills");
        c.F32(ref charge3_charge_time);
        c.Str8(ref charge3_normal_skill_id, "skills");
        c.Str8(ref charge3_jumpping_skill_id, "skills");
        c.Str8(ref charge3_riding_skill_id, "skills");
    }

    void Costs(RecordCodec c)
    {
        c.I32(ref costSkillPoint);
        c.I32(ref costItemID, "Items");
        c.I32(ref costItemNum);
        Part(c, precondition_skill_hideTreeLine, 0, 3, "precondition_skill_hideTreeLine", (c, ref hides) => c.Bool(ref hides));
        c.Skip(4);
        c.U8(ref damageType);
        elementTypes = [.. Numbers(c.Str8("elementTypes").Replace(',', '|')).Select(element => (byte)element)];
        c.F32(ref hitDamValue);
        c.F32(ref limitBreakValue);
        c.I32(ref HealValue);
        c.F32(ref hitHealValue);
        banSkillItemNos = Numbers(c.Str16("banSkillItemNos"));
        c.Refer(nameof(banSkillItemNos), "SkillItems", banSkillItemNos);
        c.Bool(ref hideNoClearQuest);
        c.U8(ref rangeType);
    }

    void Later(RecordCodec c)
    {
        if (c.buildVersion >= MorePreconditions)
        {
            Part(c, precondition_skill_item_no, 3, 2, "more_precondition_skill_item_no", (c, ref no) => c.I32(ref no, "SkillItems"));
            Part(c, precondition_skill_hideTreeLine, 3, 2, "more_precondition_skill_hideTreeLine", (c, ref hides) => c.Bool(ref hides));
        }
        if (c.buildVersion >= FeatureList)
            appropreFeatureNos = [.. c.Str16("appropreFeatureNos").Split('|', StringSplitOptions.RemoveEmptyEntries)
                .Select(job => int.TryParse(job, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0)];
        else if (c.buildVersion >= OneFeature)
        {
            var feature = 0;
            c.I32(ref feature, name: "appropreFeatureNo");
            appropreFeatureNos = [feature];
        }
        c.Refer(nameof(appropreFeatureNos), "Features", appropreFeatureNos);
        if (c.buildVersion >= PartyBuffs)
            c.Bool(ref isPartyBuffSkill);
    }

    static void Part<T>(RecordCodec c, T[] values, int start, int count, string name, RecordCodec.Part<T> part)
    {
        var some = values[start..(start + count)];
        c.Each(some, part, name);
        some.CopyTo(values, start);
    }

    /// <summary>
    /// Splits a list of numbers that are separated by vertical bars. The result is empty if one of the parts is not a number.
    /// </summary>
    static int[] Numbers(string text)
    {
        var pieces = text.Replace(" ", "").Split('|', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new int[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
        {
            if (!int.TryParse(pieces[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out numbers[i]))
                return [];
        }
        return numbers;
    }
}
