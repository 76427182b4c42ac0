/*
 * Changes hair, hair colour, face and skin colour in one request. Change gathers the table entries
 * for all wishes, checks place, quests and payment, and only then pays and alters the character
 * within one database call. A refused request therefore changes nothing, and after a successful
 * one other clients are made to load the character anew.
 */
using Morvik.Util;
using static HairSalonModifyRequest;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Hairdressers, who change the appearance of characters for money and items.</summary>
public sealed class Salon : Feature
{
    public Salon(Server server) : base(server) => OnPlayer<HairSalonModifyRequest>((player, request) =>
    {
        var result = Change(player, request);
        Answer<HairSalonModifyResponse>(player, result);
        if (result != GAMEAPIRESULT_OK)
            return;
        player.ShowStatus();
        // Makes other clients load the character again, because they request its appearance only when they see it for the first time.
        player.Field.Forget(player);
    });

    ServerApiResult Change(Player player, HairSalonModifyRequest wish)
    {
        var tables = Server.Tables;
        var character = player.Character;
        // Holds one entry per wish; null stands for a choice that is not offered or, for hair and
        // face, belongs to the other sex. A single null later refuses the whole request.
        var picks = new List<IHairSatonTypeElement?>();
        if (wish.new_hair_type != Unchanged)
            picks.Add(tables.charaHairTypeList.Find(wish.new_hair_type)?.sex == character.Sex ? tables.hairSalonTypeData.Find(wish.new_hair_type) : null);
        if (wish.color_type != Unchanged)
            picks.Add(tables.hairSalonColorData.Find(wish.color_type));
        if (wish.face_type != UnchangedFace)
            picks.Add(tables.charaFaceTypeList.Find(wish.face_type)?.sex == character.Sex ? tables.hairSalonFaceTypeData.Find(wish.face_type) : null);
        if (wish.skin_color_type != Unchanged)
            picks.Add(tables.hairSalonSkinColorData.Find(wish.skin_color_type));

        if (!Keepers.Near(player, NPCType.HairSalon).Any())
            return GAMEAPIRESULT_INVAILD_STATE;
        if (picks.Count == 0 || picks.Contains(null))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // A ClearQuest of 0 means that no quest is required.
        if (picks.Exists(pick => pick!.ClearQuest != 0 && !QuestRules.IsDone(player, pick.ClearQuest)))
            return GAMEAPIRESULT_NOT_CLEAR_TRIGGER;

        // The stone replaces both money and items: one is enough, however many features change.
        // Otherwise prices are added as long, which keeps large sums from overflowing an int.
        var price = wish.use_makeup_stone ? 0 : picks.Sum(pick => (long)pick!.Price);
        if (character.Money < price)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var given = new List<(Item pile, int count)>();
        var needed = wish.use_makeup_stone
            ? new() { [tables.constData.hairSalonMakeupStoneNo] = 1 }
            : SalonUtil.NeededItems(picks!);
        // Only plans the payment. The piles are gathered for every item first, so a shortage in
        // the last one still leaves the bag untouched.
        foreach (var (no, count) in needed)
        {
            var piles = player.Bag.Free(no);
            if (piles.Sum(pile => pile.Count) < count)
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            given.AddRange(Bag.Choose(piles, count));
        }
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(given, [], price);
            // Each feature keeps its old value unless the request names a new one.
            character.Hair = wish.new_hair_type != Unchanged ? wish.new_hair_type : character.Hair;
            character.HairColor = wish.color_type != Unchanged ? wish.color_type : character.HairColor;
            character.Face = wish.face_type != UnchangedFace ? wish.face_type : character.Face;
            character.SkinColor = wish.skin_color_type != Unchanged ? wish.skin_color_type : character.SkinColor;
            Server.Characters.Save(character);
        });
        return GAMEAPIRESULT_OK;
    }
}
