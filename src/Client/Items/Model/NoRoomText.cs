using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Messages for players who could not receive an item. They contain the reason and a solution.</summary>
public static class NoRoomText
{
    /// <param name="result">Result from the server.</param>
    /// <param name="thing">Item that the player should have received; null for gold and pets. Furniture has its own storage.</param>
    /// <param name="orStorage">Whether the item could also have gone to the storage, so that both bag and storage are full.</param>
    /// <returns>Null if there was another reason.</returns>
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
