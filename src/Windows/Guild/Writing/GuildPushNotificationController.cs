using System.Collections;
using GuildPushNotifications;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Writes to all members of the guild, wherever they are.</summary>
public sealed class GuildPushNotificationController : GuildTextWindowController
{
    protected override TableData title => GuildInfoUI13;
    protected override TableData desc => GuildPushNotificationsUI4;
    protected override TableData button => FriendPushNotificationsUI3;
    protected override int MsgMaxCount => 150;

    public static GuildPushNotificationController Create(FrameWindowNavigation? navi) => Create<GuildPushNotificationController>(navi);

    protected override IEnumerator Ask(Action<bool> answer)
    {
        yield return YesNoDialog.Create(answer, GetStringTable(FriendPushNotificationsUI4), GetStringTable(GuildPushNotificationsUI1));
    }

    protected override TaskHandle Send(Action<ServerApiResult> dst, string message) =>
        new PushNotificationsManager(this) { target_ids = [PlayerController.inst.guildNo], message = message }.Transmission(dst);
}
