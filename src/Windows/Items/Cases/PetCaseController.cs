/*
 * Lists pets as if they were items, those outside the case on the left and those inside on the
 * right, and moves them through server calls. Fetch loads the pets first and then the content of
 * the case, and splits the pets by that content. The array petDatas outlives the fetch, because
 * Describe looks up the pet behind an item in it. ShowTotal asks the server for the stats that the
 * case gives and shows them as text.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static PetMenuWindowController;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The case in which pets sleep as crystals and strengthen the character.</summary>
public sealed class PetCaseController : StatusCaseController
{
    PetData[] petDatas = [];

    public override string frameTitle => StringTable.GetStringTable(PetCaseUI1);

    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.PetManageWindow;
    protected override SortKind[] sortKinds => statusSorts;
    protected override (StringTable.TableData, StringTable.TableData) commands => (PetCaseUI2, PetCaseUI3);

    public static PetCaseController Create(FrameWindowNavigation? navigation = null) => Create<PetCaseController>(navigation);

    /// <summary>
    /// Runs when the module is loaded, so the pet menu gets its entry for this window without a
    /// call from elsewhere. Closing the window starts an update of the pet info, since moves made
    /// here can change it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => AddWindow(CategoryType.Case, PetManageUI28, "item-pet-cushion",
        (pets, navigation) => Create(navigation).onCloseWindowEvent.Add(() => NetManager.inst.StartTask(pets.Update_PetInfo())));

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        foreach (var side in sides)
        {
            side.displayOptionButton.Object.Active = false;
            side.filterDropDown.Object.Active = false;
        }
    }

    /// <summary>
    /// Stays empty because pets are not divided into equipment groups; StartContent hides the
    /// filter dropdown as well.
    /// </summary>
    protected override void CreateDetailFilteringButtons() { }

    protected override IEnumerator Fetch(Action done)
    {
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
        // Set together with petDatas. If the pets did not arrive, the answer about the case is
        // ignored, so the lists are not built from old pets.
        var isRead = false;
        yield return CommonApi.PetListingStart(pets => (petDatas, isRead) = ([.. pets.Where(IsOffered)], true));
        yield return NetManager.inst.ExchangePacket<PetCaseListResponse>(list =>
        {
            if (!isRead)
                return;
            // A reply without a pet list counts as an empty case, which puts all pets on the left.
            var inside = (list.pets ?? []).Select(pet => (long)pet.pet_uid).ToHashSet();
            // OfType drops pets for which no item was made. With pets 5, 6 and 7 and only 6
            // inside, items[false] holds 5 and 7 and items[true] holds 6. A lookup gives an empty
            // sequence for a missing key, so both Fill calls work even if all pets are on one
            // side.
            var items = petDatas.Select(PetUtil.CreateFakePetItemForCase).OfType<Bag>().ToLookup(item => inside.Contains(item.itemUniqueNo));
            Fill(currentContent!.left, items[false], maxFrameCount: 0);
            Fill(currentContent.right, items[true], list.capacity);
            done();
        }, new PetCaseListRequest());
    }

    /// <summary>
    /// The unique number of such an item is the pet's uid, which leads back to the full data.
    /// </summary>
    protected override string Describe(Bag item) => PetUtil.CreatePetDesc(Array.Find(petDatas, pet => pet.pet_uid == item.itemUniqueNo));

    /// <summary>
    /// Pets move without a question. The yield break makes this method an iterator, as its return
    /// type needs.
    /// </summary>
    protected override IEnumerator Confirm(Action<bool> result, Bag item, bool isPutIn)
    {
        result(true);
        yield break;
    }

    protected override IEnumerator PutIn(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.PetCaseCrystallize(reply => dst(reply.result), item.itemUniqueNo);
    }

    protected override IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.PetCaseRestore(reply => dst(reply.result), item.itemUniqueNo);
    }

    /// <summary>
    /// Both special texts apply only to putting in; the same results on taking out fall through to
    /// the general system text.
    /// </summary>
    protected override (string, string) RefusalOf(ServerApiResult result, bool isPutIn) => (
        StringTable.GetStringTable(isPutIn ? CrystalCaseMenuUI9 : CrystalCaseMenuUI10), result switch
        {
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW when isPutIn => StringTable.GetStringTable(PetCaseUI12),
            GAMEAPIRESULT_INVAILD_STATE when isPutIn => StringTable.GetStringTable(PetBoxUI38),
            _ => StringTable.SystemUI1,
        });

    protected override IEnumerator ShowTotal() => ShowTotal(tell => CommonApi.GetPetCaseStatusStart(reply => tell(GetTotalAddStatusString(reply))));

    public static string GetTotalAddStatusString(PetCaseGetStatusEffectResponse reply)
    {
        var gain = reply.info;
        // Zip pairs names and values by position, so this order must match GetStatusTexts: its
        // third name goes with add_vit, and a value of 12 reads "name + 12". Zip stops at the
        // shorter list, so a value without a name would be dropped silently.
        return string.Join('\n', PetUtil.GetStatusTexts()
            .Zip([gain.add_str, gain.add_int, gain.add_vit, gain.add_men, gain.add_dex, gain.add_hp, gain.add_sp], (name, value) => $"{name} + {value}"));
    }

    // Pets that are only decorative have no stats to give, so the case does not offer them.
    static bool IsOffered(PetData pet) => !GlobalResources.instance.constData.enableAvatarPet || pet.petsElement is { isAvatar: false };
}
