/*
 * Asks the player, then starts the removal, runs the caller's action and confirms with a message;
 * a refusal ends it with nothing changed.
 */
using System.Collections;
using GuildRoom;
using static StringTable;
using static StringTable.TableData;

/// <summary>Moves a piece of furniture to the storeroom, after the player has confirmed it.</summary>
static class FurnitureRemoval
{
    public static IEnumerator Ask(IRoomEditData param, Furniture piece, Action then)
    {
        var name = piece.furniture_element?.name ?? "";
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI118), GetStringTable(GuildRoomUI119, name), DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        param.sensor?.active_furniture = null;
        param.removeManater.furniture = piece;
        // The empty callback means that nothing here waits for the removal to finish.
        param.removeManater.Removal(() => { });
        SoundManager.AddWorkSound("Sound/312_LIFT");
        // Runs before the message, and not at all after a refusal.
        then();
        yield return OkDialog.Tell(GuildRoomUI190, GuildRoomUI191, name);
    }
}
