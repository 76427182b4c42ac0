/// <summary>
/// Account that is used on this device. Its token is a secret: it may only be sent to the servers, and must never be logged.
/// </summary>
public sealed class AccountInfo
{
    static string default_dravono_id = "";
    static string default_dravono_token = "";
    static AccountInfo? instance;

    public string unique_id = default_dravono_id;
    public string device_uid = "";
    public string req_model_id = Device.Main.Model;
    public string req_os_version = Device.Main.SystemName;
    public string req_app_version = "RQ.0.5.0";
    public int carrier_no = 2;
    public string token = default_dravono_token;
    public int sim_carrier_id;

    /// <summary>ID of the game account that was chosen; 0 if there is none. One publisher account can have several game accounts.</summary>
    public int accountNo;

    public AuthPlatformType auth_platform_type = AuthPlatformType.Android;

    /// <summary>Active paid subscriptions, one bit for each kind.</summary>
    public int user_course_types;

    public bool is_charged_course;
    public bool is_course_pending;

    public static AccountInfo inst => instance ??= new();

    public static void SetDravonoId(string id)
    {
        default_dravono_id = id;
        inst.unique_id = id;
    }

    public static void SetDravonoToken(string token)
    {
        default_dravono_token = token;
        inst.token = token;
    }
}
