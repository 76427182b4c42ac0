using static ServerApiResult;

namespace LocalServer;

/// <summary>Base class for tests with a guild that Rowan leads. Suli, Bram and Ilka join it when a test needs them.</summary>
public abstract class GuildTest : ServerTest
{
    readonly Dictionary<string, Peer> _peers = [];
    readonly Dictionary<string, int> _numbers = [];

    protected GuildTest() : base(isGame: true)
    {
        foreach (var name in (string[])["Rowan", "Suli", "Bram", "Ilka"])
        {
            _peers[name] = Peer.SignedIn(running);
            _peers[name].Enter(_numbers[name] = _peers[name].Create(name), channel: name is "Bram" or "Ilka" ? 2 : 1);
        }
        Found("Rowan", "Looms");
    }

    protected Guilds Guilds => Server.Get<Guilds>();
    protected Guild Looms => Guilds.All.First(guild => guild.Name == "Looms");

    protected Peer Of(string name) => _peers[name];
    protected int No(string name) => _numbers[name];
    protected Player PlayerOf(string name) => Server.World.Find(_numbers[name])!;

    protected ServerApiResult Found(string founder, string name)
    {
        PlayerOf(founder).Character.Level = 10;
        PlayerOf(founder).Character.Money = 6000;
        return Ask<GuildCreateRespons>(founder, new GuildCreateRequest(name, 0));
    }

    protected void Join(string name, string by = "Rowan")
    {
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>(by, new GuildInviteAskRequest(No(name), "Come!")));
        var asked = Of(name).Wait<GuildInvitePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAnswerResponsePacket>(name, new GuildInviteAnswerRequest(asked.ask_chara_no, asked.ask_guild_no, true)));
    }

    protected ServerApiResult Ask<T>(string name, RequestPacket request) where T : ResultResponsePacket => Of(name).Ask<T>(request).result;

    protected void Hears(string name, string news) => Of(name).Wait<CommandPacket>(command => command.all_args == news);

    /// <summary>
    /// Returns the names of all guild members as a player's client receives them, with a star for the master and a plus for deputies.
    /// </summary>
    protected string Members(string name) => string.Join(' ', Of(name).Ask<GuildInfoGetRespons>(new GuildInfoGetRequest(0, true, true, true)).member_infoS!
        .Select(member => member.name + member.sub_leader_flg switch { 2 => "*", 1 => "+", _ => "" }));

    protected void Return(string name)
    {
        var account = _peers[name].Account;
        _peers[name].Dispose();
        _peers[name] = Peer.SignedIn(running, running.SignIn(account.secret));
        _peers[name].Enter(_numbers[name]);
    }
}
