/*
 * Shows the player's TakePet on the main page, with buttons to feed it or to choose another. The
 * remaining tabs come from the static list Others, which other windows fill through AddWindow;
 * each runs an action that receives this window's pet data and navigation. StartWindow loads the
 * pets if the caller passed none, and only then builds the tabs. ShowTakenPet runs at the start,
 * on return from another window and after feeding, so that the page follows changes made
 * elsewhere.
 */
using System.Collections;
using Morvik.Pet;
using static StringTable.TableData;

/// <summary>Window with the pet that accompanies the player's character. Its tabs lead to all other windows for pets.</summary>
public sealed class PetMenuWindowController : PetPreviewWindowControllerAbstract
{
    /// <summary>
    /// The order of the values is also the order of the tabs, because Others is sorted by them and
    /// Main is added first.
    /// </summary>
    public enum CategoryType { Main, Box, BulkUpgrade, Evolution, Sell, Copper, Case }

    /// <summary>Windows that the other tabs open. Each window is registered beside its class.</summary>
    static readonly SortedList<CategoryType, (StringTable.TableData name, string icon, Action<PetContentDataObject, FrameWindowNavigation> open)> Others = [];

    /// <summary>
    /// May be null until StartWindow has loaded it; code that runs later reads it through pets.
    /// </summary>
    PetContentDataObject? data;
    PetMenuContentView view = null!;

    public override string frameTitle => StringTable.GetStringTable(PetManageUI1);

    PetContentDataObject pets => data!;

    static ConstData Constants => GlobalResources.instance.constData;

    public static PetMenuWindowController Create(PetContentDataObject? petContentData = null, FrameWindowNavigation? navigation = null)
    {
        var window = Create<PetMenuWindowController>(navigation);
        window.data = petContentData;
        return window;
    }

    /// <summary>
    /// Has to run before a menu window starts, as the tabs are built once per window. Each category
    /// can be registered once; SortedList.Add throws on a second entry with the same key.
    /// </summary>
    public static void AddWindow(CategoryType category, StringTable.TableData name, string icon, Action<PetContentDataObject, FrameWindowNavigation> open) =>
        Others.Add(category, (name, icon, open));

    protected override IEnumerator StartWindow()
    {
        if (data is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => data = loaded));
        AddCategory(CategoryType.Main, StringTable.GetStringTable(PetBoxUI7), PetMenuContentView.path, UiWindowNameEnum.PetManageWindow)
            .categoryView.SetIcon("menu-pets");
        // If the equipment screen includes pets, the case for pets belongs to that screen and has no tab here.
        foreach (var (category, (name, icon, open)) in Others.Where(other => IsOpen(other.Key)))
            AddCategory(() => open(pets, frameWindowNavigation), category, StringTable.GetStringTable(name)).categoryView.SetIcon(icon);
        SelectCategoryById(CategoryType.Main);
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (PetMenuContentView)info.contentView!;
        view.GenericButton1Text.Value = StringTable.GetStringTable(PetStrollUI2);
        view.GenericButton1.OnClick.Add(() => StartTask(OpenPetFoodWindow()));
        view.GenericButton2Text.Value = StringTable.GetStringTable(PetManageUI29);
        view.GenericButton2.OnClick.Add(() => PetSelectWindowController.Create(pets, frameWindowNavigation));
        view.GenericButton2.Object.Active = !Constants.enableIntegratePet;
        ShowTakenPet();
    }

    /// <summary>
    /// The window just left may have changed which pet is out, so the preview and the button are
    /// set again.
    /// </summary>
    public override void OnBackController()
    {
        base.OnBackController();
        ShowTakenPet();
    }

    protected override void OnPreviewFailure(PreviewAndDetailContentView view) => view.SetDetailInfo(StringTable.GetStringTable(PetManageUI10));

    /// <summary>
    /// Categories without a rule here are open. Copper needs at least one entry under shop number
    /// 0, so its tab is absent while that list is empty.
    /// </summary>
    static bool IsOpen(CategoryType category) => category switch
    {
        CategoryType.Case => !Constants.enableIntegratePet,
        CategoryType.Copper => GlobalResources.instance.gameGachasData.FindShopNoElements(0).Count > 0,
        _ => true,
    };

    void ShowTakenPet()
    {
        PreviewStart(view, pets.TakePet);
        // Without a pet, PreviewStart receives null and ends in OnPreviewFailure, and there is
        // nothing to feed.
        view.GenericButton1.Interactable = pets.TakePet is not null;
    }

    IEnumerator OpenPetFoodWindow()
    {
        if (pets.TakePet is not { } pet)
            yield break;
        yield return PetUpgradeUiContext.StartContext(pet, frameWindowNavigation);
        // Fetches the pets again after feeding, since ShowTakenPet reads TakePet from this data
        // and would otherwise show the state from before.
        yield return CommonUtilBase.WhileConnecting(pets.Update_PetInfo());
        ShowTakenPet();
    }
}
