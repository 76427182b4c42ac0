using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>What all who make things have in common.</summary>
public static partial class RecipeUtil
{
    /// <summary>Calls back with what was made and how many, whether some of it lies in the garage, and with the last failure, if there was one.</summary>
    public static void CollectCreationResult(Action<Dictionary<int, int>, bool, ServerApiResult> action, CreationListResponse.CreationList[] infos)
    {
        var (made, isInGarage, result) = (new Dictionary<int, int>(), false, GAMEAPIRESULT_OK);
        foreach (var craft in infos)
        {
            if (craft.result != GAMEAPIRESULT_OK)
            {
                result = craft.result;
                continue;
            }
            made[craft.item_no] = made.GetValueOrDefault(craft.item_no) + craft.amount;
            isInGarage |= craft.created_in_garage;
        }
        action(made, isInGarage, result);
    }

    /// <summary>Tells the player why nothing was made.</summary>
    public static IEnumerator CreationFailResultTask(ServerApiResult result, bool isInform)
    {
        var isFull = result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;
        var message = result == GAMEAPIRESULT_INVENTRY_MAYBE_STACK_OVERFLOW ? CreateUI65
            : isFull || result == GAMEAPIRESULT_INVAILD_STATE ? CreateUI28
            : ItemCreateSkillUI3;
        if (isInform)
            InformTextWindow.ShowText(message == ItemCreateSkillUI3 ? StringTable.GetStringTable(ItemCreateSkillUI5) : StringTable.SystemUI13, isFull);
        yield return OkDialog.Tell(CreateUI11, message);
    }
}
