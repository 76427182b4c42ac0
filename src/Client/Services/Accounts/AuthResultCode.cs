namespace com.dravono.auth;

/// <summary>Results of signing in.</summary>
public enum AuthResultCode
{
    SUCCESS,
    SUCCESS_GOOGLESIGN,
    SUCCESS_CHANGEPASSCORD,
    SUCCESS_NEW,
    ERROR_PERMISSION_CANCELLED,
    ERROR_CANT_FIND_GOOGLE_ACCOUNT,
    INTENT_ACCESS_PERMISSION,
    ERROR_GOOGLESIGNIN,
    ERROR_GETGOOGLESIGNINAUTH,
    ERROR_NETWORK_AT_GOOGLESIGNIN_0,
    ERROR_NETWORK_AT_GOOGLESIGNIN_1,
    ERROR_NETWORK_AT_GOOGLESIGNIN_2,
    ERROR_NETWORK_AT_GOOGLESIGNIN_3,
    ERROR_NETWORK_AT_GOOGLESIGNIN_4,
    ERROR_GOOGLESIGN_CANCEL,
    ERROR_GOOGLESIGNERROR_BACK,
    UNKNOWN,
}

public static class AuthenticationState
{
    public static bool isSuccess(AuthResultCode code) => code <= AuthResultCode.SUCCESS_NEW;
}

/// <summary>Kinds of accounts.</summary>
public enum AuthenticationFrom
{
    None,
    Mobile,
    DravonoAccount,
    SMS,
}
