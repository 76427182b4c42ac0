/*
 * Plays a visit to the hair salon, from choosing a style to paying or leaving, with a fake server
 * that keeps the money. The constructor fills the hair and price tables, dresses the character and
 * registers the answers. Tests then act through Open, Pick and Pay, which use the real buttons and
 * dialogs. The fields _result and _money steer the server, and _sent records what it was asked to
 * change.
 */
using static ServerApiResult;

public sealed class SalonWindowTests : HudTest
{
    const int Bob = 5, Braids = 6, Beard = 7, Copper = 8, Rose = 9;

    static GlobalResources Tables => GlobalResources.instance;

    readonly Wardrobe _wardrobe = new();
    readonly List<HairSalonModifyRequest> _sent = [];
    /// <summary>
    /// Read when a request arrives, so a test can change it between two payments.
    /// </summary>
    ServerApiResult _result = GAMEAPIRESULT_OK;
    /// <summary>
    /// Enough for either hairstyle alone, but not for Braids and a new colour together.
    /// </summary>
    long _money = 100;

    public SalonWindowTests()
    {
        // The character has sex 1, so Beard must be missing from the list, although it has a
        // price.
        Tables.charaHairTypeList.Fill(new Hair(Bob, 1), new Hair(Braids, 1), new Hair(Beard, 0));
        Tables.charaHairColorList.Fill(new CharacterColorElement { id = Copper }, new CharacterColorElement { id = Rose });
        Tables.hairSalonTypeData.Fill(Style(Beard, 10), Style(Bob, 60), Style(Braids, 80));
        Tables.hairSalonColorData.Fill(
            new HairSalonColorListElement { hair_color_id = Copper, price = 40 }, new HairSalonColorListElement { hair_color_id = Rose, price = 40 });
        var look = PlayerController.inst.avatarDisplay;
        look.sex_no = 1;
        look.hair_id_org = Bob;
        look.hair_color_id_org = Copper;
        look.head_id_org = Wardrobe.Cap;
        look.rightweapon_id_org = Wardrobe.Sword;
        server.Answer<ChrStatRequestPacket>(_ => new ChrStatResponsePacket { inAccountMoney = _money })
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [], capacity = 9 })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [], capacity = 9 })
            .Answer<AccountVoiceListRequestPacket>(_ => new AccountVoiceListResponsePacket { voice_id = [] })
            .Answer<HairSalonModifyRequest>(request =>
            {
                _sent.Add(request);
                // Only an accepted request costs money, and 80 is the price of Braids.
                _money -= _result == GAMEAPIRESULT_OK ? 80 : 0;
                return new HairSalonModifyResponse { result = _result };
            });
    }

    public override void Dispose()
    {
        _wardrobe.Dispose();
        base.Dispose();
    }

    [Fact]
    public void HairstyleIsAppliedOnlyAfterServerAcceptsPayment()
    {
        var window = Open();
        Pick(Braids);
        _result = GAMEAPIRESULT_FAIL;
        Pay();
        Answer<OkDialog>("button");
        // The refused payment must leave the old hairstyle on the character.
        Assert.Equal(Bob, PlayerController.inst.avatarDisplay.hair_id_org);

        _result = GAMEAPIRESULT_OK;
        Pay();
        var look = PlayerController.inst.avatarDisplay;
        // Cap and sword are checked too, because applying the new hair must not undo the rest of
        // the look.
        Assert.Equal((Braids, Wardrobe.Cap, Wardrobe.Sword), (look.hair_id_org, look.head_id_org, look.rightweapon_id_org));
        // The refused and the accepted request must be alike. Only the hairstyle was picked, so
        // the colour fields stay 0 and the face stays -1.
        Assert.All(_sent, request => Assert.Equal((1, Braids, 0, 0, -1),
            (request.hair_type, request.new_hair_type, request.color_type, request.skin_color_type, request.face_type)));
        // Presses the back key before the last dialog accepts input. The key must not close the window behind the dialog.
        window.frameWindow.OnBackKey();
        Assert.True(window.Exists());
        // The player has not chosen anything that must be paid for, so the salon closes without a confirmation dialog.
        Answer<YesNoDialog>("noButton");
        Assert.False(window.Exists());
    }

    [Fact]
    public void ClosingHairSalonWithUnpaidChoiceAsksForConfirmation()
    {
        var window = Open();
        Pick(Braids);
        window.SelectCategoryById((int)SalonWindowManager.CategoryType.HairColor);
        Settle();
        Pick(Rose);
        Click(Scenes.FindComponent<SalonMenuContentView>()!.payButton);
        Settle();
        // Braids for 80 and Rose for 40 cost 120, more than the 100 available, so paying is not
        // possible.
        Assert.False(Scenes.FindComponent<SalonPaymentContentView>()!.payButton.Interactable);
        Tap(KeyCode.Escape);
        Answer<YesNoDialog>("noButton");
        // Answering no keeps the salon open, and only yes discards the choice. Neither may send a
        // request.
        Assert.True(window.Exists());
        Tap(KeyCode.Escape);
        Answer<YesNoDialog>("yesButton");
        Assert.False(window.Exists());
        Assert.Empty(_sent);
    }

    static SalonWindowManager Open()
    {
        var window = SalonWindowManager.Create(null);
        Settle();
        Settle();
        return window;
    }

    // Chooses a hairstyle. The list contains only hairstyles for the character's own sex.
    static void Pick(int id)
    {
        var list = Scenes.FindComponent<SalonMenuContentView>()!.smartScrollController;
        Assert.Equal(2, list.cellViewList.Count);
        // Works for the hairstyle and the colour list, as both have two entries with Braids or
        // Rose second. The right category must be open already.
        Click(list.CellByIndex(id is Braids or Rose ? 1 : 0)!.Get<Toggle>()!);
        Settle();
    }

    /// <summary>
    /// Pays for the current choice and confirms it. After a refusal the payment view may still be
    /// open, so the menu's button is clicked only if that view is not showing.
    /// </summary>
    void Pay()
    {
        if (Scenes.FindComponent<SalonPaymentContentView>() is not { Object.ActiveInHierarchy: true })
        {
            Click(Scenes.FindComponent<SalonMenuContentView>()!.payButton);
            Settle();
        }
        Click(Scenes.FindComponent<SalonPaymentContentView>()!.payButton);
        Answer<YesNoDialog>("yesButton");
        Settle();
    }

    static HairSalonTypeListElement Style(int id, int price) => new() { hair_type_id = id, price = price };

    /// <summary>
    /// A hair row for Fill. The order of the calls is the layout of the record: a 16-bit id first,
    /// then the fields of the character part, of which only the sex is set.
    /// </summary>
    sealed class Hair(int id, byte sex) : ITableRecord
    {
        public void Fields(RecordCodec c)
        {
            c.I16(ref id);
            new CharacterPartElement { sex = sex }.Fields(c);
        }
    }
}
