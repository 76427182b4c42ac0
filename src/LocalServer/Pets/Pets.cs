using static ServerApiResult;

namespace LocalServer;

/// <summary>Lists the pets of an account, and lets one of them accompany each character.</summary>
public sealed class Pets : Feature
{
    public Pets(Server server) : base(server)
    {
        Store = new(server.Database);
        OnPlayer<PetListingRequest>((player, _) => player.Session.Send(new PetListingResponse { pets = [.. Store.Of(player.Character.Account).Select(Told)] }));
        OnPlayer<PetChangeStateRequest>((player, request) => Answer<PetChangeStateResponse>(player, Change(player, request)));
        OnPlayer<PetGetStatusEffectRequest>((player, request) => player.Session.Send(new PetGetStatusEffectResponse { info = Effect(player, request) }));
        OnPlayer<PetCollectionListingRequest>((player, _) => player.Session.Send(new PetCollectionListingResponse
        {
            pets = [.. Store.Of(player.Character.Account).Select(pet => pet.No).Distinct().Select(no => new PetCollectionData { pet_no = no })],
        }));
        OnCommand("GetPetLimit", (_, _) => [Limit]);
        OnCommand("GetPetAmount", (session, _) => [Store.Of(session.Account!.No).Count, Limit]);
        server.Get<Bonuses>().Add(AddGain);
        server.Presence.Arrived += player => Introduce(player, player.Session);
    }

    public PetStore Store { get; }

    int Limit => Server.Tables.constData.petBoxLimit;

    /// <summary>Finds one of a player's pets, and its row in the tables.</summary>
    public (Pet, PetsElement)? Find(Player player, long uid) =>
        Store.Find(player.Character.Account, uid) is { } pet && KindOf(pet) is { } kind ? (pet, kind) : null;

    /// <summary>Character whose pet case contains a pet; null if the pet is in no case, or the character was deleted.</summary>
    public Character? OwnerOfCase(Pet pet) => pet.CaseOf == 0 ? null : Server.Characters.Find(pet.CaseOf);

    /// <summary>Shows a character's pet to a client.</summary>
    public void Introduce(Player player, Session session)
    {
        if (Store.With(player.Character.No) is { } pet)
            session.Send(Following(player, pet));
    }

    /// <summary>Shows a changed pet to all players who see its owner, and sends the owner's new status to the owner.</summary>
    public void Show(Player player)
    {
        if (Store.With(player.Character.No) is { } pet)
            player.Field.Show(player, player, Following(player, pet));
        // Makes other clients load the owner again, so that the pet disappears, because there is no message for removing a pet. In a fight
        // between players, the pet stays visible instead. Otherwise, a player who puts it away all the time could not be seen or hit.
        else if (!player.Field.IsBattle)
            player.Field.Forget(player);
        player.ShowStatus();
    }

    /// <summary>Gives a new pet to an account; returns false if there is no room for another one.</summary>
    public bool Give(Character character, int no)
    {
        if (Server.Tables.petsData.Find(no) is null || Store.Of(character.Account).Count >= Limit)
            return false;
        Store.Add(new() { Account = character.Account, No = no });
        return true;
    }

    /// <summary>Makes a new pet accompany the character, if no other pet does.</summary>
    public void Join(Player player, int no)
    {
        if (!Equipping.MayChange(player) || Store.With(player.Character.No) is not null
            || Store.Of(player.Character.Account).LastOrDefault(pet => pet.No == no) is not { } pet)
            return;
        pet.Taker = player.Character.No;
        Store.Save(pet);
        TellOfCompany(player, pet);
    }

    PetsElement? KindOf(Pet pet) => Server.Tables.petsData.Find(pet.No);

    void AddGain(Character character, BuffAffectInfo sum)
    {
        if (Store.With(character.No) is { } pet)
            AddGain(pet, sum);
    }

    /// <summary>Adds a pet's bonuses to those of its owner.</summary>
    public void AddGain(Pet pet, BuffAffectInfo sum)
    {
        if (KindOf(pet)?.StatusAt(pet.Level) is not { } gain)
            return;
        sum.addMHP += gain.add_hp;
        sum.addMSP += gain.add_sp;
        sum.addStr += gain.add_str;
        sum.addInt += gain.add_int;
        sum.addVit += gain.add_vit;
        sum.addMen += gain.add_men;
        sum.addDex += gain.add_dex;
    }

    static PetEquippingStateResponse Following(Player player, Pet pet) => new() { seatNo = player.Seat, pet_no = pet.No };

    PetData Told(Pet pet) => new()
    {
        pet_uid = pet.Uid,
        pet_no = pet.No,
        lock_flg = pet.IsLocked,
        st_lv = pet.Level,
        st_exp = (int)pet.Exp,
        taking_mode = pet.Taker > 0 ? 1 : 0,
        taking_character_no = pet.Taker,
        taking_character_name = Server.Characters.Find(pet.Taker) is { } taker ? [taker.Name] : [],
        crystal_flg = OwnerOfCase(pet) is not null,
        crystal_character_name = OwnerOfCase(pet) is { } owner ? [owner.Name] : [],
    };

    ServerApiResult Change(Player player, PetChangeStateRequest request)
    {
        var own = player.Character.No;
        if (Store.Find(player.Character.Account, request.pet_uid) is not { } pet || request.taking_mode is not (null or 0 or 1))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (request.taking_mode == 1 && OwnerOfCase(pet) is not null || request.taking_mode is not null && pet.Taker != 0 && pet.Taker != own)
            return GAMEAPIRESULT_INVAILD_STATE;
        var taker = request.taking_mode switch { null => pet.Taker, 0 => 0, _ => own };
        var isMoved = taker != pet.Taker;
        if (isMoved && !Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        Server.Database.Transact(() =>
        {
            if (isMoved && taker == own && Store.With(own) is { } other)
            {
                other.Taker = 0;
                Store.Save(other);
            }
            pet.Taker = taker;
            // The pet may have been in the case of a deleted character, which could still be restored. Takes the pet out of that case.
            if (taker != 0)
                pet.CaseOf = 0;
            pet.IsLocked = request.lock_flg ?? pet.IsLocked;
            Store.Save(pet);
        });
        if (isMoved)
            TellOfCompany(player, pet);
        return GAMEAPIRESULT_OK;
    }

    void TellOfCompany(Player player, Pet pet)
    {
        Show(player);
        Deeds.Note(player, AchieveType.ChangeTakePet, pet.No);
    }

    PetGetStatusEffectResponse.Info? Effect(Player player, PetGetStatusEffectRequest request)
    {
        var (no, level) = request.pet_uid == 0 ? (request.pet_no, request.pet_lv)
            : Store.Find(player.Character.Account, request.pet_uid) is { } pet ? (pet.No, pet.Level)
            : default;
        return Server.Tables.petsData.Find(no) is { } kind && level >= 1 && level <= kind.max_lv ? kind.StatusAt(level) : null;
    }
}
