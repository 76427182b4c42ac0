using static StringTable.TableData;

namespace GELM;

/// <summary>Writes an entry on the guild's bulletin board.</summary>
public sealed class GuildWindowController_BulletinBoardMessage : GuildTextWindowController
{
    protected override StringTable.TableData title => GuildInfoUI12;
    protected override StringTable.TableData desc => GuildInfoUI16;
    protected override StringTable.TableData button => GuildInfoUI1;
    protected override int MsgMaxCount => GlobalResources.instance.constData.guildBoardTextMax;

    public static GuildWindowController_BulletinBoardMessage Create(FrameWindowNavigation? navi) => Create<GuildWindowController_BulletinBoardMessage>(navi);

    protected override TaskHandle Send(Action<ServerApiResult> dst, string message) => CommonApi.GuildMessagePostStart(dst, message);
}
