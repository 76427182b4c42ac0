using System.Reflection;

/// <summary>The first message on every connection to a game server.</summary>
public sealed class AuthRequest : RequestPacket
{
    static readonly AssemblyName Build = typeof(AuthRequest).Assembly.GetName();

    public int outCarrierNumber;
    public string _device_name = "";
    public string _os_version = "";
    public string _app_code = "";
    public string device_uid = "";
    public string _unique_id = "";
    public string _token = "";
    public string _app_name = "";
    public int _sim_carrier_id;
    public ProxyWebSiteCode proxyWebSiteCode;
    public AuthPlatformType _auth_pratform_type;
    public int _priority_account_no;
    public string _app_version = "";

    public AuthRequest()
    {
    }

    public AuthRequest(AccountInfo info, ProxyWebSiteCode? proxyWebSiteCode)
    {
        outCarrierNumber = info.carrier_no;
        _device_name = info.req_model_id;
        _os_version = info.req_os_version;
        _app_code = info.req_app_version;
        device_uid = info.device_uid;
        _unique_id = info.unique_id;
        _token = info.token;
        _app_name = Build.Name ?? "";
        _sim_carrier_id = ServerInfo.currentServerInfo is { isDevelopServer: true } ? 1 : 0;
        this.proxyWebSiteCode = proxyWebSiteCode.GetValueOrDefault();
        _auth_pratform_type = info.auth_platform_type;
        _priority_account_no = info.accountNo;
        _app_version = Build.Version?.ToString(3) ?? "";
    }

    public override void Body(Codec c)
    {
        c.U8(ref outCarrierNumber);
        c.Str8(ref _device_name);
        c.Str8(ref _os_version);
        c.Str8(ref _app_code);
        c.Str16(ref device_uid);
        c.Str8(ref _unique_id);
        c.Str16(ref _token);
        c.Str8(ref _app_name);
        c.I32(ref _sim_carrier_id);
        c.U8(ref proxyWebSiteCode);
        c.I16(ref _auth_pratform_type);
        c.I32(ref _priority_account_no);
        c.Str8(ref _app_version);
    }
}
