using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that raises the guild to its next level, with the conditions and the price.</summary>
public sealed class GuildWindowController_RankUp : GuildDataWindowController
{
    const string taskBlockKey = "GuildWindowController_RankUp::taskBlockKey";

    ServerApiResult check = GAMEAPIRESULT_FAIL;
    GuildLevelUpCheckInfo[] conditions = [];

    /// <summary>The guild level that the page offers.</summary>
    int next;

    public override string frameTitle => GetStringTable(GuildStatusUI4);

    public int GuildRank => guild.Info.lv;

    /// <summary>Whether the guild meets all conditions for its next level.</summary>
    public bool IsLvUp => check == GAMEAPIRESULT_OK && conditions.Length > 0;

    /// <summary>Whether the player may raise the guild's level, as master or deputy.</summary>
    public bool Permission => guild.IsLeading;

    /// <summary>Names of the skills that the guild can learn from the new level on.</summary>
    string NewSkills => StringTable.Enumerate(
        GlobalResources.instance.guildSkillData.elements.Values.Where(skill => skill.learn_guild_lv == next).Select(skill => skill.NameWithLevel));

    public static GuildWindowController_RankUp Create(FrameWindowNavigation? navi, GuildDataController guild) => Create<GuildWindowController_RankUp>(navi, guild);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(Load());
        AddCategory(0, "", "");
        SelectCategoryById(0);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => ContractConfirmContentView.Create();

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (ContractConfirmContentView)info.contentView!;
        next = GuildRank + 1;
        page.conditionsTitle.Value = GetStringTable(GuildLevelUpInfoUI3, next);
        page.message.Value = !Permission ? GuildLeadersOnly : GetStringTable(NewSkills.Length > 0 ? GuildLevelUpInfoUI4 : GuildLevelUpInfoUI2, NewSkills);
        page.inputTitleText.Object.Active = false;
        page.inputField.Object.Active = false;
        page.decideButtonText.Value = GetStringTable(GuildLevelUpInfoUI6);
        page.decideButton.OnClick.Add(() => StartTask(LevelUp()));
        FollowPoints(() => StartTask(LookAgain(page)));
        ShowConditions(page);
    }

    void ShowConditions(ContractConfirmContentView page)
    {
        page.ClearConditions();
        foreach (var condition in conditions)
            Add(page, condition);
        page.decideButton.Interactable = IsLvUp && Permission;
    }

    // If the guild has reached the offered level in the meantime, the page does not move on to the next one, so that nobody pays for a
    // level without having read its conditions.
    IEnumerator LookAgain(ContractConfirmContentView page)
    {
        yield return Load();
        if (GuildRank < next)
            ShowConditions(page);
    }

    void Add(ContractConfirmContentView page, GuildLevelUpCheckInfo condition)
    {
        switch (condition.condType)
        {
            case GuildLevelUpCondType.MEMBER:
                page.AddConditions(GetStringTable(GuildLevelUpInfoDetailUI5, condition.member_cnt, guild.MemberCount()), guild.MemberCount() >= condition.member_cnt);
                break;
            case GuildLevelUpCondType.GUILD_POINT:
                page.AddConditions(GetStringTable(GuildRoomCreateUI6, $"{condition.guild_point:#,0}", $"{guild.Info.deliveryPoint:#,0}"),
                    guild.Info.deliveryPoint >= condition.guild_point);
                break;
            case GuildLevelUpCondType.SKILL_LEARN:
                var skills = condition.skillarray ?? [];
                page.AddConditions(GetStringTable(condition.skill_learn_cnt == skills.Count ? GuildLevelUpInfoDetailUI14 : GuildLevelUpInfoDetailUI13,
                    GuildUtil.ConvertGuildSkillString(skills, "・", "\n"), condition.skill_learn_cnt),
                skills.Select(GlobalResources.instance.guildSkillData.Find).Count(HasLearned) >= condition.skill_learn_cnt);
                break;
        }
    }

    bool HasLearned(GuildSkillElement? step) =>
        guild.LearnSkillElements.Exists(skill => skill.effect_kind == step?.effect_kind && skill.effect_level >= step.effect_level);

    IEnumerator Load()
    {
        yield return guild.Load();
        yield return CommonApi.GuildLevelUpCheckStart((result, found) => (check, conditions) = (result, found));
    }

    IEnumerator LevelUp()
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            yield return CommonUtilBase.WhileConnecting(Rise());
            if (result == GAMEAPIRESULT_OK)
                UISoundManager.PlaySound(UISoundManager.SoundType.LevelUp);
            yield return OkDialog.Create(null, GetStringTable(Common_Result), result switch
            {
                GAMEAPIRESULT_OK => GetStringTable(GuildLevelUpResultUI2, next),
                GAMEAPIRESULT_ALREADY_MAX_GUILD_LV => GetStringTable(GuildLevelUpResultUI4),
                _ => GuildRefusal.Text(result, GetStringTable(GuildLevelUpResultUI5)),
            });
        }
        Close();

        // Raises the guild's level only if no other member has done so already. A second request would raise it again and cost points
        // again.
        IEnumerator Rise()
        {
            yield return guild.LoadCommonData();
            if (GuildRank < next)
                yield return CommonApi.GuildLevelUpStart(answer => result = answer);
            else
                result = GAMEAPIRESULT_OK;
        }
    }
}
