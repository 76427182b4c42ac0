using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Says why somebody could not take what he was to get, and what helps.</summary>
public static class NoRoomText
{
    /// <param name="result">The server's answer.</param>
    /// <param name="thing">What was to come; furniture goes elsewhere than all else. None for gold and pets.</param>
    /// <param name="orStorage">Whether it would have gone to the storage, too, so that both are full.</param>
    /// <returns>None when it was for another reason.</returns>
    public static StringTable.TableData? Of(ServerApiResult result, ItemElement? thing = null, bool orStorage = false) => result switch
    {
        GAMEAPIRESULT_TOO_MANY_MONEY => Common_Error_TooManyMoney,
        GAMEAPIRESULT_TOO_MANY_PET_AMOUNT => NoticeMailUI22,
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => Common_Error_TooManyAmount,
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_MAYBE_STACK_OVERFLOW =>
            thing is { isFurniture: true } ? MyRoomUI40 : orStorage ? BoxGameGachaUI13 : Common_Error_TooManyStack,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => orStorage ? BoxGameGachaUI13 : Common_Error_TooManyWeight,
        _ => null,
    };
}
