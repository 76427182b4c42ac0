using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the player's guild, with buttons for the changes that master and deputies can make.</summary>
public sealed class GuildWholeContentController : GuildPageController
{
    const int MAX_SKILL_NUM = 3;

    GuildWholeContentView View => Get<GuildWholeContentView>()!;

    [ModuleInitializer]
    internal static void Register() => GuildManagerWindowController.AddPage(GuildManagerWindowController.Category.Info, GuildMenuUI1, "menu-guild",
        () => UIUtil.CreateUI<GuildWholeContentView>("GELM/GuildMenu/GuildMenuContentView").Object.GetOrAdd<GuildWholeContentController>());

    protected override void OnCreate()
    {
        base.OnCreate();
        var view = View;
        // Runs as a blocking coroutine, because news about the guild would otherwise refresh the page and interrupt the choice of an
        // emblem.
        view.changeIconButton.OnClick.Add(() => StartTask(
            taskBlockGroup.Alone(() => GuildHelper.OpenGuildIconChangeDialog(view.profileIcon, Guild.Info.leader_no, Guild.Info.guild_no))));
        view.changeNameButton.OnClick.Add(() => GuildNameChangeWindowController.Create(Navigation, Guild.Info.name ?? "", Guild.Info.deliveryPoint));
        view.changeSkillButton.OnClick.Add(() => GuildSkillSelectWindowController.Create(Navigation, Guild));
        view.noticeButton.OnClick.Add(() => GuildPushNotificationController.Create(Navigation));
        view.editNoticeButton.OnClick.Add(() => GuildWindowController_EditMessage.Create(Navigation, Guild.Info.message ?? ""));
        view.Clear();
        Follow(GuildDataController.onPointsChanged, points =>
        {
            Guild.TakePoints(points);
            if (Guild.IsBelong)
                Show(Guild);
        });
    }

    protected override IEnumerator UpdateContentTask()
    {
        yield return CommonUtilBase.WhileConnecting(Guild.Load());
        Show(Guild);
        yield return View.profileIcon.LoadGuildIconImage(Guild.Info.cdn_dir);
    }

    /// <summary>Shows the data of a guild, and the buttons that the player may use.</summary>
    internal void Show(GuildDataController guild)
    {
        var view = View;
        var info = guild.Info;
        view.changeNameButton.Interactable = guild.CanChangeName;
        view.changeIconButton.Interactable = guild.CanChangeIcon;
        view.editNoticeButton.Interactable = guild.CanEditNotice;
        view.noticeButton.Interactable = guild.CanSendNotice;
        view.noticeMessage.Value = info.message is { Length: > 0 } message ? Markup.Escape(message) : GetStringTable(GuildInfoUI10);
        view.Clear();
        view.AddInfomationTag(GetStringTable(GuildInfoUI26), Morvik.DateUtil.DateTextFromSeconds(info.create_date, "yyyy.MM.dd"));
        view.AddInfomationTag(GetStringTable(GuildLevelUpInfoUI1), $"{info.lv}");
        view.AddInfomationTag(GetStringTable(GuildInfoUI25), $"{info.guild_inspection:#,0}");
        view.AddInfomationTag(GetStringTable(GuildMemberInfoUI7), $"{guild.MemberCount()}/{guild.MaxMemberCount()}");
        view.AddInfomationTag(GetStringTable(GuildInfoUI27), $"{guild.LoginMemberCount()}/{guild.MemberCount()}");
        view.AddInfomationTag(GetStringTable(GuildPointGetDetailUI12), GetStringTable(GuildRoomCreateUI8, $"{info.deliveryPoint:#,0}"));
        foreach (var running in guild.ActiveSkills.Take(MAX_SKILL_NUM))
        {
            if (GlobalResources.instance.guildSkillData.Find(running.skill_no) is { } skill)
                Show(view.AddSkillCell(), skill, running);
        }
        view.noSkillText.Object.Active = guild.ActiveSkills.Length == 0;
    }

    static void Show(GuildSkillDescriptionCellView cell, GuildSkillElement skill, GuildSkillInfo running)
    {
        AtlasResources.inst.SetSkillSpriteAtlas(cell.skillAtlas, skill.icon_path);
        cell.skillNameText.Value = skill.skill_name;
        cell.skillDescriptionText.Value = !GuildSkillUtil.IsNewVersion(skill) ? skill.skill_description
            : $"{GuildSkillUtil.GetSkillEffectText(skill.effect_kind)}\n{GuildSkillUtil.GetSkillEffectValue(skill, running.member_cnt)}";
        cell.timerText.Value = GuildSkillUtil.GetRemainTimeText((int)(running.enable_time - Clock.LocalTime.UtcDateTime).TotalMinutes);
    }
}
