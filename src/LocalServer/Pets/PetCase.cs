using static PetCaseGetStatusEffectResponse;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Pet cases. They contain pets as crystals, which strengthen a character without accompanying it.</summary>
public sealed class PetCase : Feature
{
    public static readonly CaseSize Size = new("Pet", ItemElement.NewItemSubKind.PET_CASE_FRAME_EXPAND);

    public PetCase(Server server) : base(server)
    {
        OnPlayer<PetCaseListRequest>((player, _) => player.Session.Send(new PetCaseListResponse
        {
            capacity = Size.Of(player.Character, server),
            pets = [.. In(player.Character).Select(pet => new PetCaseListResponse.PetCaseInfo { pet_uid = (int)pet.Uid, pet_no = pet.No })],
        }));
        OnPlayer<PetCaseCrystallizeRequest>((player, request) =>
            AnswerAndUpdate<PetCaseCrystallizeResponse>(player, PutIn(player, request.pet_uid, request.targetIndex)));
        OnPlayer<PetCaseRestoreRequest>((player, request) => AnswerAndUpdate<PetCaseRestoreResponse>(player, TakeOut(player, request.pet_uid)));
        OnPlayer<PetCaseGetStatusEffectRequest>((player, _) => player.Session.Send(new PetCaseGetStatusEffectResponse { info = Sum(player.Character) }));
        server.Get<Bonuses>().Add((character, sum) =>
        {
            foreach (var pet in In(character))
                server.Get<Pets>().AddGain(pet, sum);
            sum.addPetCaseFrame += Size.Growth(character);
        });
    }

    /// <summary>Unique IDs of the pets in each slot; 0 for an empty slot.</summary>
    public List<long> Uids(Character character)
    {
        var uids = new long[CaseSize.MostPlaces];
        foreach (var pet in In(character))
            uids[pet.CasePlace] = pet.Uid;
        return [.. uids];
    }

    /// <summary>Whether a pet still fits into its slot of the case after evolving.</summary>
    public bool HasRoomFor(Pet pet, PetsElement next)
    {
        var place = pet.CasePlace;
        return Server.Get<Pets>().OwnerOfCase(pet) is { } owner
            && Size.Choose(owner, Server, next.caseCapacitySize, Sizes(In(owner).FindAll(other => other.Uid != pet.Uid)), ref place) == GAMEAPIRESULT_OK;
    }

    List<(int place, int size)> Sizes(List<Pet> pets) =>
        pets.ConvertAll(pet => (pet.CasePlace, Server.Tables.petsData.Find(pet.No)?.caseCapacitySize ?? 1));

    List<Pet> In(Character character) => [.. Server.Get<Pets>().Store.InCaseOf(character).OrderBy(pet => pet.CasePlace)];

    ServerApiResult PutIn(Player player, long uid, int place)
    {
        var pets = Server.Get<Pets>();
        var character = player.Character;
        if (pets.Find(player, uid) is not var (pet, kind))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Pets in the case strengthen a character as gear does, so they cannot be changed where changing gear is not allowed.
        if (!Equipping.MayChange(player) || pet.Taker != 0 || pets.OwnerOfCase(pet) is not null)
            return GAMEAPIRESULT_INVAILD_STATE;
        var others = In(character);
        var former = others.Find(other => other.CasePlace == place);
        if (former is not null)
            others.Remove(former);
        var result = Size.Choose(character, Server, kind.caseCapacitySize, Sizes(others), ref place);
        if (result != GAMEAPIRESULT_OK)
            return result;
        Server.Database.Transact(() =>
        {
            if (former is not null)
                Leave(former);
            pet.CaseOf = character.No;
            pet.CasePlace = place;
            pets.Store.Save(pet);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult TakeOut(Player player, long uid)
    {
        var pets = Server.Get<Pets>();
        if (pets.Find(player, uid) is not var (pet, _) || pet.CaseOf != player.Character.No)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        Leave(pet);
        return GAMEAPIRESULT_OK;
    }

    void Leave(Pet pet)
    {
        pet.CaseOf = 0;
        pet.CasePlace = 0;
        Server.Get<Pets>().Store.Save(pet);
    }

    PetCaseStatusInfo Sum(Character character)
    {
        var sum = new PetCaseStatusInfo();
        foreach (var pet in In(character))
        {
            if (Server.Tables.petsData.Find(pet.No)?.StatusAt(pet.Level) is not { } gain)
                continue;
            sum.add_hp += gain.add_hp;
            sum.add_sp += gain.add_sp;
            sum.add_str += gain.add_str;
            sum.add_int += gain.add_int;
            sum.add_vit += gain.add_vit;
            sum.add_men += gain.add_men;
            sum.add_dex += gain.add_dex;
        }
        return sum;
    }
}
