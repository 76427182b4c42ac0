using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Gives each new player one of a few pets. All other pets come from items (baskets).</summary>
public sealed class PetGifts : Feature
{
    public PetGifts(Server server) : base(server)
    {
        OnPlayer<PetDrawSpecialEventRequest>((player, request) => Answer<PetDrawSpecialEventResponse>(player, Give(player, request.pet_no)));
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.PET_ITEM, (player, basket) =>
            server.Get<Pets>().Give(player.Character, basket.Kind.generalValue1) ? Result.OK : Result.NG_MAX_PETBOX);
    }

    ServerApiResult Give(Player player, int no)
    {
        var consts = Server.Tables.constData;
        var character = player.Character;
        if (!consts.firstGiftPets.Contains(no))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (character.Achievements.Contains(consts.firstPetAchieveNo))
            return GAMEAPIRESULT_INVAILD_STATE;
        // Gives the pet and an achievement in one transaction. The achievement records that the character has received its gift; without
        // it, the player could get another pet on each visit.
        var isGiven = Server.Database.TryTransact(() =>
        {
            if (!Server.Get<Pets>().Give(character, no))
                return false;
            Deeds.Note(player, AchieveType.SystemFlag, consts.firstPetAchieveNo);
            return character.Achievements.Contains(consts.firstPetAchieveNo);
        });
        if (!isGiven)
            return GAMEAPIRESULT_TOO_MANY_PET_AMOUNT;
        Server.Get<Pets>().Join(player, no);
        return GAMEAPIRESULT_OK;
    }
}
