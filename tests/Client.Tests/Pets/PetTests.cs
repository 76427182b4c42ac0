/// <summary>Pets grow as defined in their tables, and the server's messages about them are read correctly.</summary>
public sealed class PetTests : IDisposable
{
    /// <summary>
    /// The tables are one global instance shared with other code, so what the constructor fills in
    /// must be cleared again in Dispose.
    /// </summary>
    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>
    /// A first-rank pet, being its own base pet. Its negative dex rate makes that bonus shrink with
    /// the level.
    /// </summary>
    readonly PetsElement _owlet = new()
    {
        pet_no = 3, pet_name = "Owlet", base_pet_no = 3, rank = 1, max_lv = 3, exp_table_no = 1, base_hp = 10, up_rate_hp = 1.5f,
        base_dex = 2, up_rate_dex = -0.5f,
    };

    /// <summary>
    /// xUnit creates a new instance for each test case, so every case starts with freshly filled
    /// tables.
    /// </summary>
    public PetTests()
    {
        // Ranks 1, 2 and 4 of the same base pet exist. The gap at rank 3 is what ends the
        // evolution after pet 4, although pet 5 has a higher rank.
        FilledTables.Fill(Tables.petsData, _owlet, new PetsElement { pet_no = 4, base_pet_no = 3, rank = 2, sell_price = 10 },
            new PetsElement { pet_no = 5, base_pet_no = 3, rank = 4 });
        // Pets 1 and 2 form a chain that ends at pet 3. Pets 8 and 9 point at each other, so a
        // search that followed conversions without a stop would never return.
        FilledTables.Fill(Tables.petConvertData, new PetConvertElement { targetPetNo = 1, convertPetNo = 2 }, new PetConvertElement { targetPetNo = 2, convertPetNo = 3 },
            new PetConvertElement { targetPetNo = 8, convertPetNo = 9 }, new PetConvertElement { targetPetNo = 9, convertPetNo = 8 });
        // Experience is cumulative: level 2 begins at 100 and level 3 at 300, so the second step
        // costs 200. The record of table 2 must be ignored, because the owlet uses table 1.
        FilledTables.Fill(Tables.petLevelsData, Level(1, 0), Level(2, 100), Level(3, 300), new PetLevelsElement { table_no = 2, level = 2, total_exp = 7 });
        // Pet 0 marks the general value of a food item. Item 1 has a general and a special value,
        // item 2 has a value for pet 4 alone.
        FilledTables.Fill(Tables.petFoodItemData, Food(1, 0, 20), Food(1, 3, 50), Food(2, 4, 70));
    }

    static PetLevelsElement Level(int level, int total) => new() { table_no = 1, level = level, total_exp = total };
    static PetFoodItemElement Food(int item, int pet, int exp) => new() { item_id = item, pet_id = pet, exp = exp };

    public void Dispose()
    {
        foreach (var table in (DataAbstract[])[Tables.petsData, Tables.petConvertData, Tables.petLevelsData, Tables.petFoodItemData])
            table.Clear();
    }

    /// <summary>
    /// Pet 1 is followed through 2 to 3. The unknown numbers 0 and 7 and the circular pair give
    /// null.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(1, 3)]
    [InlineData(0, null)]
    [InlineData(7, null)]
    [InlineData(8, null)]
    public void RetiredPetLeadsToItsSuccessor(int asked, int? found) => Assert.Equal(found, Tables.petsData.Find(asked)?.pet_no);

    [Fact]
    public void PetEvolutionEndsAtMissingRank()
    {
        var next = Tables.petsData.FindNextRankPet(Tables.petsData.Find(3)!);
        Assert.Equal(4, next?.pet_no);
        Assert.Null(Tables.petsData.FindNextRankPet(next!));
    }

    /// <summary>
    /// The last two numbers are the experience still missing and the full length of the level. A
    /// total of 299 reaches level 2 with 300 - 299 = 1 missing of 200. At the highest level both
    /// are 0, even for an amount that does not fit an int.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 0, 1, 50, 100)]
    [InlineData(1, 50, 50, 2, 200, 200)]
    [InlineData(1, 0, 299, 2, 1, 200)]
    [InlineData(1, 0, 300, 3, 0, 0)]
    [InlineData(3, 0, 5000000000, 3, 0, 0)]
    public void PetExperienceDeterminesItsLevel(int level, int exp, long more, int reached, long rest, long span) =>
        Assert.Equal((reached, rest, span), Tables.petsData.Find(3)!.LevelAfter(level, exp, more));

    [Fact]
    public void FavouritePetFoodOverridesGeneralValue()
    {
        Assert.Equal((50, 20), (Tables.petFoodItemData.GetUseFoodElementDic(3)[1].exp, Tables.petFoodItemData.GetUseFoodElementDic(4)[1].exp));
        Assert.False(Tables.petFoodItemData.GetUseFoodElementDic(3).ContainsKey(2));
    }

    [Fact]
    public void PetBonusesAreRoundedDownAndPricesUp()
    {
        // At level 3 the hp bonus is 10 + 3 * 1.5 = 14.5, cut to 14, and the dex bonus is 2 - 3 *
        // 0.5 = 0.5, cut to 0.
        var gain = _owlet.StatusAt(3);
        Assert.Equal((14, 0), (gain.add_hp, gain.add_dex));
        // The price is rounded up, because 0.1 in single precision is slightly more than a tenth.
        Assert.Equal((10, 12), (Tables.petsData.Find(4)!.PriceWith(0), Tables.petsData.Find(4)!.PriceWith(0.1f)));
    }

    [Theory]
    [InlineData("", "", false, "")]
    [InlineData("0001 01 'A'", "A", false, "")]
    [InlineData("0001 01 'A' 01 0001 0002 'BC'", "A", true, "BC")]
    public void PetMessagesOfOlderServersAreRead(string tail, string taker, bool isCrystal, string holder)
    {
        // Quoted parts become the hex of their ASCII bytes, other parts are hex already. An empty
        // tail adds nothing, so the message ends after the character number 9.
        var hex = string.Concat($"0001 000000003B9ACA00 0000000B 01 0007 00000032 01 00000009 {tail}".Split(' ')
            .Select(part => part is ['\'', .. var text, '\''] ? Convert.ToHexString(System.Text.Encoding.ASCII.GetBytes(text)) : part));
        var listed = new PetListingResponse();
        listed.Body(Codec.Reader(Convert.FromHexString(hex)));
        var pet = listed.pets!.Single();
        Assert.Equal((1_000_000_000, 11, true, 7, 50, 1, 9), (pet.pet_uid, pet.pet_no, pet.lock_flg, pet.st_lv, pet.st_exp, pet.taking_mode, pet.taking_character_no));
        Assert.Equal((taker, isCrystal, holder), (string.Concat(pet.taking_character_name), pet.crystal_flg, string.Concat(pet.crystal_character_name)));
    }

    [Theory]
    [InlineData(true, null, "01FF")]
    [InlineData(false, null, "00FF")]
    [InlineData(null, 1, "FF01")]
    public void UnchangedPetStateIsSentAsPlaceholder(bool? isLocked, int? taking, string bytes)
    {
        // Body serves both directions: the codec decides whether the fields are written, as here,
        // or read, as in the test above.
        var codec = Codec.Writer();
        // Null is written as FF, so that false (00) remains distinct from "unchanged".
        new PetChangeStateRequest(5, isLocked, taking).Body(codec);
        Assert.Equal("0000000000000005" + bytes, Convert.ToHexString(codec.Written));
    }

    [Fact]
    public void OnlyUnlockedInactivePetsCanBeUsedUp()
    {
        Assert.True(PetUtil.CheckIfCanConsamed(new() { pet_no = 3 }));
        Assert.False(PetUtil.CheckIfCanConsamed(new() { pet_no = 3, lock_flg = true }));
        Assert.False(PetUtil.CheckIfCanConsamed(new() { pet_no = 3, taking_mode = 1 }));
        // A name alone marks the pet as taken, even though its taking mode was left at the
        // default.
        Assert.False(PetUtil.CheckIfCanConsamed(new() { pet_no = 3, taking_character_name = ["Suli"] }));
    }
}
