/*
 * Lists an account's deleted characters and brings one back in exchange for an item. Restore makes
 * all its checks before it changes anything, then takes the item, settles the name and restores
 * the character within one database call. The list needs only an account, whereas restoring needs
 * a player in the game, because the item comes from that player's bag.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Restores deleted characters for players who have the required item.</summary>
public sealed class Restoring : Feature
{
    public Restoring(Server server) : base(server)
    {
        // Sends at most 255 characters, the last ones of the list. The handler expects a session
        // that already has an account.
        On<DeleteChrListRequest>((session, _) => session.Send(new DeleteChrListResponse
        {
            characterMax = ShopGoods.PlacesOf(session.Account!),
            characterEnableNum = server.Characters.Of(session.Account!).Count,
            characterInfo = [.. server.Characters.DeletedOf(session.Account!).TakeLast(byte.MaxValue).Select(Show)],
        }));
        OnPlayer<DeleteChrResurrectionRequest>((player, request) => Answer<DeleteChrResurrectionResponse>(player, Restore(player, request)));
    }

    ServerApiResult Restore(Player player, DeleteChrResurrectionRequest request)
    {
        var account = player.Session.Account!;
        // Searches only the deleted characters of the player's own account, so the number of
        // anybody else's character ends here as an invalid parameter.
        if (Server.Characters.DeletedOf(account).Find(deleted => deleted.No == request.characterNo) is not { } character)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // One place must be free: with 4 places and 4 existing characters the request is refused,
        // with 3 it goes on.
        if (Server.Characters.Of(account).Count >= ShopGoods.PlacesOf(account))
            return GAMEAPIRESULT_INVAILD_STATE;
        // The client names the item by its unique number, so its kind is checked here as well. A
        // locked item is treated like a missing one.
        if (player.Bag.Find(request.itemUid) is not { IsLocked: false } item
            || Server.Tables.itemData.Find(item.No) is not { itemSubKindType: ItemElement.NewItemSubKind.RESTORATION_DELETED_CHARACTER })
            return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        Server.Database.Transact(() =>
        {
            player.Bag.Take(item, 1);
            // If another character has taken the name in the meantime, the restored character gets a provisional one.
            if (Server.Characters.Exists(character.Name))
            {
                // The new name is saved before the character is restored, so that it does not
                // return under a name that is in use.
                character.Name = CharacterDesk.NameLike(character.Name, Server);
                character.NeedsName = true;
                Server.Characters.Save(character);
            }
            Server.Characters.Restore(character);
        });
        // Noted only once the database work is done, so refused requests do not count as a use.
        Deeds.Note(player, AchieveType.ItemUse, item.No);
        return GAMEAPIRESULT_OK;
    }

    DeleteChrListResponse.DeleteCharacterInfo Show(Character character)
    {
        // Takes the item numbers from the packet Looks builds for listed characters, so equipment
        // and costume are resolved in one place.
        var look = Looks.Listed(character, Server);
        return new()
        {
            number = character.No,
            name = character.Name,
            level = character.Level,
            feature_no = character.Job,
            sex_no = character.Sex,
            face_no = character.Face,
            hair_no = character.Hair,
            body_color_no = character.SkinColor,
            hair_color_no = character.HairColor,
            tops_no = look.inTops_no,
            bottoms_no = look.inBottoms_no,
            head_no = look.inHead_no,
            rightweapon_no = look.inRightweapon_no,
            leftweapon_no = look.inLeftweapon_no,
            avatarTops_no = look.avatarTops_no,
            avatarBottoms_no = look.avatarBottoms_no,
            avatarHead_no = look.avatarHead_no,
            avatarRightweapon_no = look.avatarRightweapon_no,
            avatarLeftweapon_no = look.avatarLeftweapon_no,
            avatarAccessoryA_no = look.avatarAccessoryA_no,
            avatarAccessoryB_no = look.avatarAccessoryB_no,
            avatarAccessoryC_no = look.avatarAccessoryC_no,
            avatarAccessoryD_no = look.avatarAccessoryD_no,
            avatarAccessoryE_no = look.avatarAccessoryE_no,
            avatarAccessoryF_no = look.avatarAccessoryF_no,
            avatarAccessoryG_no = look.avatarAccessoryG_no,
            avatarAccessoryH_no = look.avatarAccessoryH_no,
        };
    }
}
