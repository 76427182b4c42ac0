namespace LocalServer;

/// <summary>Signs in connections to an account, and keeps them alive.</summary>
public sealed class Connections : Feature
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK;

    public Connections(Server server) : base(server)
    {
        server.Requests.Add<AuthRequest>(Authenticate, forStrangers: true);
        server.Requests.Add<AccountListRequest>((session, _) => session.Send(new AccountListResponse { inResult = Success }), forStrangers: true);
        server.Requests.Add<UniqIdExistsRequest>((session, request) => session.Send(new UniqIdExistsResponse
        {
            inResult = server.Accounts.Find(request._unique_id) is { HasPlayed: true } ? Success : AuthResponse.RESULT_NOT_FOUND,
        }), forStrangers: true);
        On<PingRequestPacket>((session, _) => session.Send(new PingResponsePacket()));
        On<KpiEventRequest>((session, _) => session.Send(new KpiEventRespons()));
        On<GetProcessMappingRequest>((session, request) => session.Send(new GetProcessMappingResponse
        {
            first = new()
            {
                serverGroupNo = request.server_group_no,
                infoS = [new(request.server_group_no, SettingFiles.Host, server.GamePort, true)],
            },
        }));
        On<ServerDebugRequestPacket>((session, _) => session.Send(new ServerDebugResponsePacket { serverVersion = GameVersion.Text }));
        On<TosAgreeRequestPacket>(Agree);
        On<CommandRequestPacket>(server.Commands.Run);
        OnCommand("GetSrvTime", (_, _) => [server.Now.ToUnixTimeSeconds()]);
        OnCommand("SetSesTimeout", (session, args) =>
        {
            session.Patience = args.Int(0);
            return null;
        });
        OnCommand("EnSmartCh", (_, _) => null);
        OnCommand("clientlog", (_, _) => null);
    }

    void Authenticate(Session session, AuthRequest request)
    {
        var account = Server.AccountOf(request._unique_id, request._token);
        // Clients open a new connection for each account. If a changed client could switch accounts, it could ask without limit, and fill maps with
        // the players that it leaves behind.
        if (session.Account is { } own && own != account)
            account = null;
        var result = account is null ? AuthResponse.RESULT_INVTOKEN
            : request._app_version == GameVersion.Text ? Success
            : AuthResponse.RESULT_NOT_ENOUGH_VERSION;
        if (result != Success || account is null)
        {
            session.Send(new AuthResponse { inResult = (byte)result });
            return;
        }
        session.Account = account;
        if (!account.HasPlayed)
        {
            account.HasPlayed = true;
            Server.Accounts.Save(account);
        }
        session.Send(new AuthResponse
        {
            inResult = Success,
            accountCreateTime = Text(account.Created),
            tosAgreeTime = Text(account.Agreed),
        });
    }

    void Agree(Session session, TosAgreeRequestPacket request)
    {
        session.Account!.Agreed = Server.Now;
        Server.Accounts.Save(session.Account);
        session.Send(new TosAgreeResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK });
    }

    static string Text(DateTimeOffset? time) => time?.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture) ?? "";
}
