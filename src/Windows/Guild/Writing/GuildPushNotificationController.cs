using System.Collections;
using GuildPushNotifications;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that sends a message to all members of the guild and of chosen allied guilds.</summary>
public sealed class GuildPushNotificationController : GuildTextWindowController
{
    readonly Dictionary<int, GuildInfo> guildDic = [];
    readonly List<int> targetIds = [];

    /// <summary>IDs of the guilds that receive the message. The player's own guild is always the first.</summary>
    readonly List<int> selectedIds = [PlayerController.inst.guildNo];

    protected override TableData title => GuildInfoUI13;
    protected override TableData desc => GuildPushNotificationsUI4;
    protected override TableData button => FriendPushNotificationsUI3;
    protected override int MsgMaxCount => 150;
    protected override string pagePath => PushNotificationContentView.Path;

    PushNotificationContentView Page => (PushNotificationContentView)currentCategoryInfo!.contentView!;

    public static GuildPushNotificationController Create(FrameWindowNavigation? navi) => Create<GuildPushNotificationController>(navi);

    public override void OnStartContent(CategoryInfo info)
    {
        base.OnStartContent(info);
        StartTask(LoadGuilds());
    }

    protected override IEnumerator Ask(Action<bool> answer)
    {
        yield return YesNoDialog.Create(answer, GetStringTable(FriendPushNotificationsUI4),
            $"{GetStringTable(GuildPushNotificationsUI6)}:\n{string.Join('\n', Guilds(selectedIds).Select(guild => Markup.Escape(guild.name ?? "")))}\n\n"
            + $"{GetStringTable(GuildPushNotificationsUI8)}:\n{Markup.Escape(Page.messegeField.inputField.Text)}\n\n{GetStringTable(GuildPushNotificationsUI1)}");
    }

    protected override TaskHandle Send(Action<ServerApiResult> dst, string message) =>
        new PushNotificationsManager(this) { target_ids = [.. selectedIds], message = message }.Transmission(dst);

    protected override IEnumerator Confirm()
    {
        yield return OkDialog.Tell(FriendPushNotificationsUI7, FriendPushNotificationsUI8);
    }

    IEnumerator LoadGuilds()
    {
        var alliance = new AllianceManager(this);
        yield return alliance.Update(() => { });
        guildDic[alliance.myGuildInfo.guild_no] = alliance.myGuildInfo;
        if (GlobalResources.instance.constData.sendPushNotificationsAlliance == 1)
        {
            foreach (var ally in alliance.guildInfos.Where(guild => !guild.mustSelect))
                yield return CommonApi.GetGuildInfoStart((guild, _) => guildDic[ally.id] = guild, ally.id, false);
        }
        targetIds.AddRange(guildDic.Keys.Except(selectedIds));
        ShowGuilds();
    }

    void ShowGuilds()
    {
        targetIds.Sort();
        Page.ShowGuilds(Guilds(selectedIds), Guilds(targetIds), Move);
    }

    void Move(int guild)
    {
        if (selectedIds.Remove(guild))
            targetIds.Add(guild);
        else
        {
            targetIds.Remove(guild);
            selectedIds.Add(guild);
        }
        ShowGuilds();
    }

    List<GuildInfo> Guilds(List<int> numbers) => numbers.FindAll(guildDic.ContainsKey).ConvertAll(number => guildDic[number]);
}
