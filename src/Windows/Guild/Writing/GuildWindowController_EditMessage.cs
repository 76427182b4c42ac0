using static StringTable.TableData;

namespace GELM;

/// <summary>Edits the guild's notice, which members and visitors read first.</summary>
public sealed class GuildWindowController_EditMessage : GuildTextWindowController
{
    protected override StringTable.TableData title => GuildInfoUI9;
    protected override StringTable.TableData desc => GuildInfoUI17;
    protected override StringTable.TableData button => GuildInfoUI2;
    protected override int MsgMaxCount => GlobalResources.instance.constData.guildNoticeTextMax;
    protected override bool canBeEmpty => true;

    public static GuildWindowController_EditMessage Create(FrameWindowNavigation? navi, string notice)
    {
        var window = Create<GuildWindowController_EditMessage>(navi);
        window.text = notice;
        return window;
    }

    protected override TaskHandle Send(Action<ServerApiResult> dst, string message) => CommonApi.SetGuildMessageStart(dst, message);
}
