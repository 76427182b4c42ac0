using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Says why somebody could not take what he was to get.</summary>
public static class NoRoomText
{
    /// <summary>None when it was for another reason.</summary>
    public static StringTable.TableData? Of(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_MANY_MONEY => Common_Error_TooManyMoney,
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => Common_Error_TooManyAmount,
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => Common_Error_TooManyStack,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => Common_Error_TooManyWeight,
        _ => null,
    };
}
