/// <summary>Result codes with which the web server answers receipts of purchases.</summary>
public static class PaymentCodeGooglePlay
{
    public const string
        SUCCESS = "00000",
        WEB_SYSTEM_ERROR = "10001",
        NON_MEMBER_ERROR = "10002",
        UNKNOWN_RECEIPT = "20001",
        RECIPT_REGISTING_ERROR = "20002",
        SUBSCRIPT_REGISTING_ERROR = "20003",
        COIN_REGISTING_ERROR = "20004",
        INVALID_DRAVONO_ID = "30001",
        NON_MEMBER_DRAVONO_ID = "30002",
        NOT_EXIST_RECEIPT_IN_DB = "30003",
        RECIPT_DISPOSAL_ERROR = "40001",
        ALREADY_REGISTED_ERROR = "40002",
        ALREADY_CANCELED_ERROR = "40003";

    static readonly string[] permitConsumeCodes =
    [
        SUCCESS, RECIPT_REGISTING_ERROR, UNKNOWN_RECEIPT, INVALID_DRAVONO_ID, NON_MEMBER_DRAVONO_ID, NOT_EXIST_RECEIPT_IN_DB,
        RECIPT_DISPOSAL_ERROR, ALREADY_REGISTED_ERROR, ALREADY_CANCELED_ERROR,
    ];

    /// <summary>Whether the app store may close the purchase, because the web server has finished processing its receipt.</summary>
    public static bool IsPermitConsumeCode(string? code) => permitConsumeCodes.Contains(code);
}
