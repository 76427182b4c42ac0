/*
 * Turns the result of using an item into text for the player. One overload takes the reply to a
 * use request, which BoxOpening.Report and ItemMultiUseTask pass on after a refusal; the other
 * takes a general server result. Texts that need a value, such as the item's name or a limit, are
 * built in the overloads, and the remaining refusals get a fixed text through TextOf.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

// Texts for the result of using an item.
public partial class ItemBagController
{
    /// <summary>
    /// A refusal whose text has a placeholder needs its own case here, because the last case looks
    /// up the text without arguments.
    /// </summary>
    public static string ItemUseResultMessage(InventoryUseResponsePacket result, ItemElement itemElement) => result.inResult switch
    {
        Result.OK => StringTable.GetStringTable(GuildSkillMenuUI11, itemElement.jpName),
        Result.NG_BUFFEX_SLOT_NOFREE => StringTable.GetStringTable(ItemCheckUI34, Constants.buffExItemUseLimit),
        Result.NG_ITEM_SKILL_LEARNING_MAX => StringTable.GetStringTable(ItemCheckUI47, Constants.skillBookLearnMax),
        Result.NG_ITEM_SKILL_REST_TIME_STILL_REMAIN => StringTable.GetStringTable(ItemCheckUI48, Constants.skillBookReLearnTime),
        var refusal => StringTable.GetStringTable(TextOf(refusal)),
    };

    /// <summary>
    /// Four different results for too much weight or too many pieces share one text, the same that
    /// TextOf gives for NG_INVENTORY_OVER.
    /// </summary>
    public static string ItemUseResultMessage(ServerApiResult result, ItemElement itemElement) => result switch
    {
        GAMEAPIRESULT_OK => StringTable.GetStringTable(GuildSkillMenuUI11, itemElement.jpName),
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY =>
            StringTable.GetStringTable(ItemDetailUI50),
        _ => StringTable.GetStringTable(ItemCheckUI12),
    };

    /// <summary>
    /// Several refusals share a text on purpose of meaning the same to the player. A value without
    /// a case gets the general text ItemCheckUI12, so an unknown refusal still yields a message
    /// instead of an exception.
    /// </summary>
    static StringTable.TableData TextOf(Result refusal) => refusal switch
    {
        Result.NG_NON => ItemCheckUI13,
        Result.NG_INVENTRY_OVER => ItemDetailUI50,
        Result.NG_BUFFEX_LIMIT_SAME_COUNT => ItemCheckUI33,
        Result.NG_BUFFEX_LIMIT_VALUE => ItemCheckUI35,
        Result.NG_USER_RAID_MAX => UserRaidUI2,
        Result.NG_USER_RAID_NEAR_PORTAL => UserRaidUI3,
        Result.NG_USER_RAID_NOT_TABLE => UserRaidUI4,
        Result.NG_USER_RAID_NOT_USE => UserRaidUI5,
        Result.NG_MAX_EXPAND => ItemCheckUI28,
        Result.NG_MAX_LEAGUE_STAMINA or Result.NG_MAX_DEFENSE_STAMINA or Result.NG_MAX_TOTAL_POINT_RANKING_EVENT_STAMINA => ItemCheckUI29,
        Result.NG_BEYOND_LIMIT_LEVEL => LevelUpUI1,
        Result.NG_MAX_LEAGUE_ITEM_USE => LeagueMenuUI50,
        Result.NG_RANDOMBOX_MYBE_CANNOT_STACK => ItemDetailUI94,
        Result.NG_MAX_DEFENSE_ITEM_USE or Result.NG_MAX_TOTAL_POINT_RANKING_EVENT_ITEM_USE => DefenseUI1,
        Result.NG_MAX_PETBOX => NoticeMailUI22,
        Result.NG_NOT_FULL_SUBSCRIPTION => ItemCheckUI41,
        _ => ItemCheckUI12,
    };
}
