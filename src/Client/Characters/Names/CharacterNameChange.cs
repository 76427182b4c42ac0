/*
 * Gives the player's own character a new name. Ask holds the whole dialogue: it first asks the
 * server whether a change is possible, then repeats entry, local check, confirmation and request
 * until a name is accepted or the player cancels. CharacterNameChangeTask runs it on a scene
 * object of its own, and Run removes that object and reports the outcome; the NPC service yields
 * to Ask directly, with an empty title.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Gives the player's own character a new name in exchange for an item.</summary>
public sealed class CharacterNameChange : Component
{
    const float SecondsOfADay = 86400;

    /// <summary>Number of days before a name can be changed again.</summary>
    public static int IntervalDays => DaysOf(GlobalResources.instance.constData.characterNameChangeInterval);

    /// <summary>Calls back once. The values are whether the name was changed, and the last name that was entered.</summary>
    public static TaskHandle CharacterNameChangeTask(Action<bool, string>? dest, Bag bagItem)
    {
        var flow = new SceneObject(nameof(CharacterNameChange)).Add<CharacterNameChange>();
        return flow.StartTask(flow.Run(dest, bagItem));
    }

    /// <summary>Asks for a name until one is accepted or the player cancels. If the title is empty, the dialog has none.</summary>
    public static IEnumerator Ask(Action<bool, string> dest, Bag item, string title)
    {
        // Without a response the result stays a failure, and ErrorText gives its general message.
        var reply = new CanChangeNameResponse { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<CanChangeNameResponse>(answer => reply = answer, new CanChangeNameRequest()));
        if (reply.result != GAMEAPIRESULT_OK)
        {
            yield return Tell(title, ErrorText(reply));
            yield break;
        }
        var own = PlayerController.inst;
        var name = "";
        var isEntered = false;
        while (true)
        {
            // Hands the previous entry back to the dialog, so a rejected name is not lost; in the
            // first round it is empty.
            yield return PlayerNameInputDialog.Create(entry => (name, isEntered) = (entry.input, entry.result),
                GetStringTable(CharaNameChangeUI2), GetStringTable(CharaNameChangeUI3), GetStringTable(CharaNameChangeUI4), name,
                GetStringTable(CharaNameChangeUI5), GetStringTable(CharaNameChangeUI6));
            // Reports each entry before checking for cancellation, so the caller also learns the
            // last name of a cancelled attempt. This means dest can run several times, and a
            // success follows later as a call with true.
            dest(false, name);
            if (!isEntered)
                yield break;
            // Catches an empty or unchanged name here, without a request to the server.
            if (name.Length == 0 || name == own.playerName)
            {
                yield return Tell(title, GetStringTable(name.Length == 0 ? CharaNameChangeUI14 : CharaNameChangeUI15));
                continue;
            }
            var isConfirmed = false;
            yield return YesNoDialog.Create(isYes => isConfirmed = isYes, item.itemElement?.jpName ?? "", Question(own.playerName, name),
                GetStringTable(CharaNameChangeUI12), GetStringTable(CharaNameChangeUI13));
            if (!isConfirmed)
                continue;
            var change = new ChangeNameByItemResponse { result = GAMEAPIRESULT_FAIL };
            yield return CommonUtilBase.WhileConnecting(
                NetManager.inst.ExchangePacket<ChangeNameByItemResponse>(answer => change = answer, new ChangeNameByItemRequest(item.itemUniqueNo, name)));
            // A refused name leads back to the entry, whereas a refusal of the first request ends
            // the whole dialogue.
            if (change.result != GAMEAPIRESULT_OK)
            {
                yield return Tell(title, ErrorText(change));
                continue;
            }
            // The server has accepted the name, so the copies in the client must follow: the
            // character, its life bar and the character list.
            own.playerName = name;
            own.LifeBarUpdate(nameUpdate: true, iconUpdate: false);
            GameSystem.inst.charaListDatas.UpdateCharacterName(own.playerNo, name);
            dest(true, name);
            yield return OkDialog.Create(null, title, GetStringTable(CharaNameChangeUI16));
            yield break;
        }
    }

    IEnumerator Run(Action<bool, string>? dest, Bag item)
    {
        var isChanged = false;
        var name = "";
        // Ask may call back several times or, if the server refuses at the start, not at all. Run
        // keeps only the latest values and passes them on once, with false and an empty name if
        // nothing was entered.
        try
        {
            yield return Ask((changed, entered) => (isChanged, name) = (changed, entered), item, item.itemElement?.jpName ?? "");
        }
        finally
        {
            Object.Destroy();
            dest?.Invoke(isChanged, name);
        }
    }

    /// <summary>
    /// Escapes both names, because characters in them could otherwise be read as markup of the
    /// dialog text.
    /// </summary>
    static string Question(string before, string after) =>
        $"{GetStringTable(CharaNameChangeUI9)}\n「{Markup.Escape(before)}」\n\n"
        + $"{GetStringTable(CharaNameChangeUI10)}\n「{Markup.Escape(after)}」\n\n"
        + GetStringTable(CharaNameChangeUI11, IntervalDays);

    /// <summary>
    /// Serves the responses of both requests. Only TIME_NOT_YET uses rest_sec; a result without a
    /// case of its own gets the general message.
    /// </summary>
    static string ErrorText(ChangeNameResponsePacket reply) => reply.result switch
    {
        GAMEAPIRESULT_CHANGENAME_DUPLICATE_NAME => GetStringTable(CharaNameChangeUI17),
        GAMEAPIRESULT_CHANGENAME_INVALID_NAME => GetStringTable(CharaNameChangeUI18),
        GAMEAPIRESULT_CHANGENAME_ACCOUNT_LIMITED => GetStringTable(CharaNameChangeUI8),
        GAMEAPIRESULT_CHANGENAME_TIME_NOT_YET => GetStringTable(CharaNameChangeUI7, DaysOf(reply.rest_sec)),
        GAMEAPIRESULT_CHANGENAME_SAME_NAME => GetStringTable(CharaNameChangeUI15),
        _ => GetStringTable(ItemCheckUI12),
    };

    /// <summary>
    /// Rounds up, so a started day counts in full: 86400 seconds give 1 day, 86401 give 2, and 0
    /// gives 0. The divisor is a float, which keeps the fraction that an integer division would
    /// drop.
    /// </summary>
    static int DaysOf(int seconds) => (int)MathF.Ceiling(seconds / SecondsOfADay);

    // A dialog with a title was opened from the bag, so its button leads back to the item there.
    static OkDialog Tell(string title, string message) =>
        title.Length == 0 ? OkDialog.Create(null, title, message) : OkDialog.Create(null, title, message, GetStringTable(CharaNameChangeUI6));
}
