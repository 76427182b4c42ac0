using static LerningSkillLoadResponsePacket;

// The rechargeable skill: its charge falls while the skill is switched on, and rises while it is off. A character has at most one such
// skill.
public partial class LearnSkillDatas
{
    /// <summary>The rechargeable skill; the list has one entry at most.</summary>
    public List<RefreshSkillData> refreshSkillDataList { get; } = [];

    public RefreshSkillData? GetRefreshSkillData(int skillItemNo) => refreshSkillDataList.Find(skill => skill.lerningSkillInfo.skillitem_no == skillItemNo);

    void TakeRefreshSkill()
    {
        refreshSkillDataList.Clear();
        var at = learnSkills.FindIndex(skill => skill.enable is not null);
        if (at < 0)
            return;
        if (learnSkills[at] is { enable: false } resting)
        {
            var longest = tables.constData.refreshSkillRestTimeMax;
            var whole = tables.constData.refreshSkillChargeTimeMax;
            var ratio = longest == 0 ? 0 : whole / longest;
            learnSkills[at] = resting with { charged_time = TimeSpan.FromSeconds(Math.Max(whole - resting.charged_time.TotalSeconds * ratio, 0)) };
        }
        refreshSkillDataList.Add(new(learnSkills[at], Clock.Now));
    }

    public sealed record RefreshSkillData(LerningSkillInfo lerningSkillInfo, double lastRefreshSkillGetTime)
    {
        public bool IsUsing() => lerningSkillInfo.enable == true;

        /// <summary>Seconds until the skill's charge is used up or full again. In towns the charge does not fall.</summary>
        public double GetRefreshSkillRestTimeSec() => lerningSkillInfo.charged_time.TotalSeconds
            - (IsUsing() && SceneManager.inst.currentField is { isLobby: true } ? 0 : Clock.Now - lastRefreshSkillGetTime);
    }
}
