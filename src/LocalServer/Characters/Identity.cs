/*
 * Handles requests to change a character's name or gender, to ask whether a new name is allowed
 * yet, and to read past names. Each change costs one item, which Find accepts only from the bag or
 * garage and only if it is of the right kind. Rename and ChangeGender alter the character first
 * and then call Pay, which takes the item and saves the character. The Names list is both the
 * history and the clock for Rest.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets players pay to change the name or gender of a character.</summary>
public sealed class Identity : Feature
{
    public Identity(Server server) : base(server)
    {
        OnPlayer<CanChangeNameRequest>((player, _) =>
        {
            // Rest is 0 for a character that was never renamed. Otherwise it cuts off fractions:
            // an interval of 3600 seconds and a change 3000.5 seconds ago leave 599.
            var rest = Rest(player.Character);
            player.Session.Send(new CanChangeNameResponse { result = rest > 0 ? GAMEAPIRESULT_CHANGENAME_TIME_NOT_YET : GAMEAPIRESULT_OK, rest_sec = rest });
        });
        // The result is set before rest_sec, so after a successful change the answer already
        // carries the new waiting time.
        OnPlayer<ChangeNameByItemRequest>((player, request) => player.Session.Send(new ChangeNameByItemResponse
        {
            result = Rename(player, request.new_name?.Trim() ?? "", request.item_uid),
            rest_sec = Rest(player.Character),
        }));
        // An unknown character number gives an empty history.
        OnPlayer<ChangeNameGetHistoryRequest>((player, request) => player.Session.Send(new ChangeNameGetHistoryResponse
        {
            name_histroy = [.. (server.Characters.Find(request.character_no)?.Names ?? [])
                .Select(change => new ChangeNameGetHistoryResponse.NameHistory
                {
                    timestamp = (int)change.Time.ToUnixTimeSeconds(), old_name = change.Before, new_name = change.After,
                })],
        }));
        OnPlayer<ChrGenderChangeRequestPacket>((player, request) => player.Session.Send(ChangeGender(player, request.item_uid)));
    }

    /// <summary>Seconds until the character's name may be changed again.</summary>
    int Rest(Character character) => character.Names.LastOrDefault() is not { } last ? 0
        : (int)Math.Max(0, Server.Tables.constData.characterNameChangeInterval - (Server.Now - last.Time).TotalSeconds);

    /// <summary>
    /// The first check that fails decides the answer, and nothing is changed or paid until all have
    /// passed.
    /// </summary>
    ServerApiResult Rename(Player player, string name, long uid)
    {
        var character = player.Character;
        if (Rest(character) > 0)
            return GAMEAPIRESULT_CHANGENAME_TIME_NOT_YET;
        if (name == character.Name)
            return GAMEAPIRESULT_CHANGENAME_SAME_NAME;
        if (!CharacterDesk.IsForPlayers(name, Server))
            return GAMEAPIRESULT_CHANGENAME_INVALID_NAME;
        if (Server.Get<CharacterDesk>().IsTaken(name, character))
            return GAMEAPIRESULT_CHANGENAME_DUPLICATE_NAME;
        if (Find(player, uid, kind => kind.isNameChangeItem) is not { } ribbon)
            return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        // Must come before the name is assigned, because the entry records the old one. It also
        // starts the next waiting time.
        character.Names.Add(new(Server.Now, character.Name, name));
        character.Name = name;
        Pay(player, ribbon);
        Looks.Renew(player);
        return GAMEAPIRESULT_OK;
    }

    ChrGenderChangeResponse ChangeGender(Player player, long uid)
    {
        var character = player.Character;
        if (Find(player, uid, kind => kind.isGenderChangeItem) is not { } mirror)
            return new() { result = GAMEAPIRESULT_NO_SUCH_ITEMSTACK };
        // Switches between 0 and 1. Undress relies on the new value, so this has to happen first.
        character.Sex = 1 - character.Sex;
        // Face and hair are replaced by those of the example for job 1 and the new gender; without
        // such a row they stay.
        if (Server.Tables.jobExampleAvatarData.Find(1, character.Sex) is { avatarDisplay: var usual })
        {
            character.Face = usual.face_id_org;
            character.Hair = usual.hair_id_org;
        }
        // Takes off equipment and costumes that are made for the other gender.
        Undress(character, character.Worn);
        Undress(character, character.Costume);
        // Saves the character, so it has to follow the changes to looks and equipment.
        Pay(player, mirror);
        // Makes other clients load the character again. Otherwise they would go on showing its former body.
        player.Field.Forget(player);
        return new() { result = GAMEAPIRESULT_OK, gender = (byte)character.Sex, face_type = (byte)character.Face, hair_type = (short)character.Hair };
    }

    void Undress<T>(Character character, Dictionary<T, long> worn) where T : notnull
    {
        // Loops over a copy because entries are removed on the way. Items that cannot be found, or
        // have no row in itemData, stay on.
        foreach (var (part, uid) in worn.ToArray())
        {
            if (Server.Items.Find(character, uid) is { } item && Server.Tables.itemData.Find(item.No) is { } kind && !Wardrobe.IsFor(character.Sex, kind))
                worn.Remove(part);
        }
    }

    Item? Find(Player player, long uid, Predicate<ItemElement> isIt)
    {
        var item = Server.Items.Find(player.Character, uid);
        // Also covers an item that was not found. Locked or worn items cannot be used as payment.
        if (item is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE, IsLocked: false })
            return null;
        return Server.Tables.itemData.Find(item.No) is { } kind && isIt(kind) ? item : null;
    }

    void Pay(Player player, Item item)
    {
        // Taking the item and saving the character share one transaction, so that the change and
        // its price are stored together.
        Server.Database.Transact(() =>
        {
            player.Bag.Take(item, 1);
            Server.Characters.Save(player.Character);
        });
        Deeds.Note(player, AchieveType.ItemUse, item.No);
    }
}
