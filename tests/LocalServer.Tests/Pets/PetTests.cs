using static ServerApiResult;

namespace LocalServer;

public sealed class PetTests : TownTest
{
    const int Bobbin = 11, Bobbinhoot = 12, Dozekit = 41, Humbee = 21, Biscuit = 4020011, CloudBun = 1010032, Ribbon = 4020041, LampDust = 4010031, Basket = 101010402;

    [Fact]
    public void NewPlayerChoosesFirstPetOnlyOnce()
    {
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Draw(Humbee));
        Assert.Equal(GAMEAPIRESULT_OK, Draw(Bobbin));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Draw(Dozekit));
        Crash();
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Draw(Dozekit));
        // The new pet accompanies the character immediately.
        Assert.Equal([(Bobbin, 1)], Listed().Select(pet => (pet.pet_no, pet.taking_mode)));
    }

    [Fact]
    public void OnlyOnePetFollowsOwnerAndNearbyPlayersSeePet()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Suli"), channel: 1);
        var owl = Own(Bobbin);
        var cat = Own(Dozekit);
        var hp = Player.Status.inMaxHP;
        Meet("Suli");

        Assert.Equal(GAMEAPIRESULT_OK, Take(owl, 1));
        Assert.True(Player.Status.inMaxHP > hp);
        Assert.Equal(Bobbin, Seen(other));
        Assert.Equal(GAMEAPIRESULT_OK, Take(cat, 1));
        Assert.Equal(Dozekit, Seen(other));
        Assert.Equal([cat], Listed().Where(pet => pet.taking_mode != 0).Select(pet => pet.pet_uid));

        other.TakeAll();
        Assert.Equal(GAMEAPIRESULT_OK, Take(cat, 0));
        Assert.Equal(hp, Player.Status.inMaxHP);
        // When a pet is put away, the clients of other players see its owner leave and enter again without the pet.
        other.Wait<MobfieldOutResponse>(gone => gone.seatId == Peer.Entry.inSeatNumber);
        Meet("Suli");
        other.Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(Peer.Entry.inSeatNumber), info => info.inSeatNumber == Peer.Entry.inSeatNumber);
        other.Ask("GetPetLimit");
        Assert.Null(other.Take<PetEquippingStateResponse>());
    }

    [Fact]
    public void ActivePetCannotBeUsedByAnotherCharacter()
    {
        var owl = Own(Bobbin);
        Take(owl, 1);
        var second = Peer.Create("Mirel");
        Peer.Enter(second, channel: 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(owl, 1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(owl, 0));
        Assert.Equal(["Rowan"], Listed().Single().taking_character_name);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<PetSellResponse>(new PetSellRequest([owl])).result);
        // A pet can be fed even if it accompanies another character of the account.
        Server.World.Find(second)!.Bag.Add(Server.Tables.itemData.Find(Biscuit)!, 1);
        var biscuit = Server.Items.In((int)InventoryType.BAG, second).Find(item => item.No == Biscuit)!;
        Assert.Equal(GAMEAPIRESULT_OK, Feed(owl, (biscuit.Uid, 1)));
    }

    [Fact]
    public void PetFoodGivesLevelsUpToMaximum()
    {
        var owl = Own(Bobbin);
        var biscuits = Give(Biscuit, 60);
        var buns = Give(CloudBun, 2);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Feed(owl, (biscuits, 61)));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Feed(owl, (Give(Blade, 1), 1)));
        Assert.Equal(GAMEAPIRESULT_OK, Feed(owl, (biscuits, 1), (buns, 2)));
        var fed = Listed().Single();
        Assert.Equal(20 + 2 * 60, Kind(Bobbin).TotalExpOf(fed.st_lv) + fed.st_exp);

        Assert.Equal(GAMEAPIRESULT_OK, Feed(owl, (biscuits, 59)));
        Assert.Equal((Kind(Bobbin).max_lv, 0), (Listed().Single().st_lv, Listed().Single().st_exp));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Feed(owl, (Give(Biscuit, 1), 1)));
        Assert.Equal(1, Count(Biscuit));
    }

    [Fact]
    public void PetAtMaximumLevelEvolvesForMoneyAndItems()
    {
        var owl = Own(Bobbin, level: 10);
        Take(owl, 1);
        var before = Player.Status;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Evolve(owl));
        Give(Ribbon, 2);
        Give(LampDust, 5);
        Player.Character.Money = 1;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Evolve(owl));
        Player.Character.Money = 1000;
        Assert.Equal(GAMEAPIRESULT_OK, Evolve(owl));
        Assert.Equal((Bobbinhoot, 1), (Listed().Single().pet_no, Listed().Single().st_lv));
        Assert.Equal((0, 0, 1000 - Kind(Bobbin).evo_cost), (Count(Ribbon), Count(LampDust), Player.Character.Money));
        Assert.True(Player.Status.inMaxHP >= before.inMaxHP && Player.Status.inMaxSP >= before.inMaxSP);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Evolve(owl));
    }

    [Fact]
    public void LockedPetsCannotBeSoldOrConverted()
    {
        var locked = Own(Bobbin);
        var sold = Own(Dozekit);
        var old = Own(Humbee, level: 10);
        Peer.Ask<PetChangeStateResponse>(new PetChangeStateRequest(locked, true, null));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<PetSellResponse>(new PetSellRequest([sold, locked])).result);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Peer.Ask<PetSellResponse>(new PetSellRequest([sold, sold])).result);
        Assert.Equal(3, Listed().Length);

        var reply = Peer.Ask<PetSellResponse>(new PetSellRequest([sold]));
        Assert.Equal((GAMEAPIRESULT_OK, 1000 + Kind(Dozekit).sell_price), (reply.result, Player.Character.Money));

        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Convert(locked));
        FillBag();
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Convert(old));
        running.EmptyBag(Player);
        Assert.Equal(GAMEAPIRESULT_OK, Convert(old));
        Assert.Equal((1, 1), (Count(Server.Tables.constData.petCrystalItemNo), Listed().Length));
    }

    [Fact]
    public void PetInCaseGivesBonusesButCannotFollow()
    {
        var owl = Own(Bobbin, level: 10);
        var cat = Own(Dozekit);
        var hp = Player.Bonuses.addMHP;
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK], new[] { owl, owl, cat }.Select(PutIn));
        var gain = Peer.Ask<PetCaseGetStatusEffectResponse>(new PetCaseGetStatusEffectRequest()).info.add_hp;
        Assert.Equal((hp + gain, Kind(Bobbin).StatusAt(10).add_hp + Kind(Dozekit).StatusAt(1).add_hp), (Player.Bonuses.addMHP, gain));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(owl, 1));
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, PutIn(Own(Bobbinhoot)));
        Crash();
        Assert.Equal([(int)owl, (int)cat], Peer.Ask<PetCaseListResponse>(new PetCaseListRequest()).pets!.Select(pet => pet.pet_uid));
        Assert.Equal([owl, cat, 0, 0, 0, 0], Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).petCaseAffectList!);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<PetCaseRestoreResponse>(new PetCaseRestoreRequest(owl)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Take(owl, 1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, PutIn(owl));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<PetSellResponse>(new PetSellRequest([cat])).result);
        Assert.Equal(0, Peer.Ask<PetCaseGetStatusEffectResponse>(new PetCaseGetStatusEffectRequest()).info.add_hp);

        ServerApiResult PutIn(long uid) => Peer.Ask<PetCaseCrystallizeResponse>(new PetCaseCrystallizeRequest(uid)).result;
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void PetEvolvedInCaseStaysThereOnlyIfSpaceAllows(int others, bool stays)
    {
        var owl = Own(Bobbin, level: 10);
        foreach (var uid in (long[])[owl, .. Enumerable.Range(0, others).Select(_ => Own(Humbee))])
            Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<PetCaseCrystallizeResponse>(new PetCaseCrystallizeRequest(uid)).result);
        Give(Ribbon, 2);
        Give(LampDust, 5);
        Assert.Equal(GAMEAPIRESULT_OK, Evolve(owl));
        Assert.Equal((Bobbinhoot, stays), (Listed()[0].pet_no, Listed()[0].crystal_flg));
    }

    [Fact]
    public void RestoredCharacterDoesNotReclaimPetUsedByOtherCharacter()
    {
        var wren = Server.Characters.Find(Peer.Create("Wren"))!;
        var store = Server.Get<Pets>().Store;
        var owl = Own(Bobbin);
        var pet = store.Find(wren.Account, owl)!;
        pet.CaseOf = wren.No;
        store.Save(pet);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(owl, 1));
        Server.Characters.Delete(wren);
        Assert.Equal(GAMEAPIRESULT_OK, Take(owl, 1));
        Server.Characters.Restore(wren);
        Assert.Empty(store.InCaseOf(wren));
    }

    [Fact]
    public void PetBasketStaysClosedWhenPetLimitIsReached()
    {
        var basket = Give(Basket, 2);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(basket, false, 0)).inResult);
        Assert.Equal(Humbee, Listed().Single().pet_no);
        while (Server.Get<Pets>().Give(Player.Character, Bobbin))
        {
        }
        Assert.Equal(InventoryUseResponsePacket.Result.NG_MAX_PETBOX, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(basket, false, 0)).inResult);
        Assert.Equal(1, Count(Basket));
    }

    long Own(int no, int level = 1)
    {
        var pets = Server.Get<Pets>();
        Assert.True(pets.Give(Player.Character, no));
        var pet = pets.Store.Of(Player.Character.Account)[^1];
        pet.Level = level;
        pets.Store.Save(pet);
        return pet.Uid;
    }

    PetsElement Kind(int no) => Server.Tables.petsData.Find(no)!;
    PetData[] Listed() => Peer.Ask<PetListingResponse>(new PetListingRequest()).pets!;
    ServerApiResult Draw(int no) => Peer.Ask<PetDrawSpecialEventResponse>(new PetDrawSpecialEventRequest(no)).result;
    ServerApiResult Take(long uid, int mode) => Peer.Ask<PetChangeStateResponse>(new PetChangeStateRequest(uid, null, mode)).result;
    ServerApiResult Evolve(long uid) => Peer.Ask<PetEvolveResponse>(new PetEvolveRequest(uid)).result;
    ServerApiResult Convert(long uid) => Peer.Ask<PetConvertItemResponsePacket>(new PetConvertItemPacket(uid)).result;

    ServerApiResult Feed(long uid, params (long uid, int count)[] food) =>
        Peer.Ask<PetFeedResponse>(new PetFeedRequest(uid, [.. food.Select(part => new MinimumItemInfo(part.uid, 0, part.count))])).result;

    void Meet(string name) =>
        running.Wait(() => Server.World.Players.FirstOrDefault(player => player.Character.Name == name && player.Sees(Player)), "where somebody is");

    int Seen(Peer by) => by.Wait<PetEquippingStateResponse>(news => news.seatNo == Peer.Entry.inSeatNumber).pet_no;
}
