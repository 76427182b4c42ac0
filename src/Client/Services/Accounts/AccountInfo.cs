/// <summary>Who plays on this device. The token is a secret: it goes to the servers and into no log.</summary>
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

    /// <summary>The game account chosen under the maker's account; 0 is none.</summary>
    public int accountNo;

    public AuthPlatformType auth_platform_type = AuthPlatformType.Android;

    /// <summary>The paid courses in force, one bit each.</summary>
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
