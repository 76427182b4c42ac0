using System.Collections;
using GuildPushNotifications;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Writes to all members of the guild, wherever they are, and to its allies if that is meant.</summary>
public sealed class GuildPushNotificationController : GuildTextWindowController
{
    int[] receivers = [];

    protected override TableData title => GuildInfoUI13;
    protected override TableData desc => GuildPushNotificationsUI4;
    protected override TableData button => FriendPushNotificationsUI3;
    protected override int MsgMaxCount => 150;

    public static GuildPushNotificationController Create(FrameWindowNavigation? navi) => Create<GuildPushNotificationController>(navi);

    protected override IEnumerator Ask(Action<bool> answer)
    {
        receivers = [PlayerController.inst.guildNo];
        var alliance = new AllianceManager(this);
        if (GlobalResources.instance.constData.GetValue("SendPushNotificationsAlliance", 0) == 1)
            yield return alliance.Update(() => { });
        if (alliance.guildInfos.Length < 2)
        {
            yield return YesNoDialog.Create(answer, GetStringTable(FriendPushNotificationsUI4), GetStringTable(GuildPushNotificationsUI1));
            yield break;
        }
        yield return SelectValueDialog.Create((index, isMeant) =>
        {
            if (index == 1)
                receivers = [.. alliance.guildInfos.Select(guild => guild.id)];
            answer(isMeant);
        }, GetStringTable(FriendPushNotificationsUI4), GetStringTable(GuildPushNotificationsUI6), [Markup.Escape(alliance.myGuildInfo.name ?? ""), GetStringTable(MailMakeUI45)]);
    }

    protected override TaskHandle Send(Action<ServerApiResult> dst, string message) =>
        new PushNotificationsManager(this) { target_ids = receivers, message = message }.Transmission(dst);
}
