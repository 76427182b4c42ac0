using System.Collections;
using static GuildSkillElement;

/// <summary>
/// Data of the player's guild, and the player's rights in it. Each guild window has its own instance, and requests the data again after a
/// change.
/// </summary>
public sealed class GuildDataController
{
    GuildMemberInfo[] _members = [];

    /// <summary>Raised with the guild's new total of guild points whenever a member has earned or spent some.</summary>
    public static GameEvent<long> onPointsChanged { get; } = new();

    public GuildInfo Info { get; private set; }
    public GuildMemberInfo[] Members => _members;
    public bool IsLeader { get; private set; }
    public bool IsSubLeader { get; private set; }

    /// <summary>Whether the player is the guild's master or a deputy. Both may act for the guild and spend its points.</summary>
    public bool IsLeading => IsLeader || IsSubLeader;

    /// <summary>Learned guild skills that can be activated.</summary>
    public GuildSkillInfo[] LearnActiveSkill { get; private set; } = [];

    /// <summary>Guild skills that are in effect now.</summary>
    public GuildSkillInfo[] ActiveSkills { get; private set; } = [];

    public List<GuildSkillElement> LearnSkillElements { get; private set; } = [];

    /// <summary>Guild skills that the guild has learned or can learn at its level. Each has the skill level reached so far.</summary>
    public List<GuildSkillElement> AllActiveSkillElements { get; private set; } = [];
    public List<GuildSkillElement> AllPassiveSkillElements { get; private set; } = [];

    public bool IsBelong => Info.guild_no != 0;
    public bool MergeRequestEnable => Info.merge_request_enable;
    public bool CanChangeName => IsLeading;
    public bool CanSendNotice => IsLeading;
    public bool CanEditNotice => IsLeading;
    public bool CanMakeAlliance => IsLeading;
    public bool CanChangeIcon => IsLeader;
    public bool CanBreakup => IsLeader && _members.Length < 2;

    public int MemberCount() => _members.Length;
    public int LoginMemberCount() => _members.Count(member => member.login_active);
    public int MaxMemberCount() => GuildUtil.GuildMemberMax(Info.extend_member_lv);

    public IEnumerator Load()
    {
        yield return LoadCommonData();
        if (IsBelong)
            yield return LoadSkillInfo();
    }

    public IEnumerator LoadCommonData()
    {
        yield return CommonApi.GetGuildInfoStart(Take, 0, true, true, true);
    }

    public IEnumerator LoadSkillInfo()
    {
        yield return CommonApi.GuildSkillListStart(Take);
    }

    public void TakePoints(long points)
    {
        var info = Info;
        info.deliveryPoint = points;
        Info = info;
    }

    /// <summary>Stores the guild's data and members, and determines the player's rights.</summary>
    public void Take(GuildInfo info, GuildMemberInfo[] members)
    {
        Info = info;
        _members = members;
        var own = PlayerController.inst.playerNo;
        IsLeader = IsBelong && Info.leader_no == own;
        IsSubLeader = IsBelong && Array.Exists(_members, member => member.charactor_no == own && member.sub_leader_flg == GuildMemberInfo.Deputy);
    }

    /// <summary>Stores the learned guild skills, and determines which ones the guild can learn next.</summary>
    public void Take(GuildSkillInfo[] skills)
    {
        LearnActiveSkill = skills;
        var table = GlobalResources.instance.guildSkillData;
        ActiveSkills = Array.FindAll(LearnActiveSkill, skill => skill.enable_time.Ticks > 0);
        LearnSkillElements = [.. LearnActiveSkill.Select(skill => table.Find(skill.skill_no)).OfType<GuildSkillElement>()];
        AllActiveSkillElements = [];
        AllPassiveSkillElements = [];
        for (var kind = SkillKind.None; kind < SkillKind.Max; kind++)
        {
            var learned = Info.LevelOf(kind) is { } level ? table.Find(kind, level) : LearnSkillElements.Find(skill => skill.effect_kind == kind);
            if (learned?.skill_type == SkillType.Passive)
                LearnSkillElements.Add(learned);
            if ((learned ?? table.Find(kind, 1)) is { } skill && Info.lv >= skill.learn_guild_lv)
                (skill.skill_type == SkillType.Active ? AllActiveSkillElements : AllPassiveSkillElements).Add(skill);
        }
    }
}
