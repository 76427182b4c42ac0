/*
 * Shows what a pet's evolution costs and carries it out. StartWindow fetches the needs before the
 * page is shown, because ShowNeeds fills the page from them and decides whether the button works.
 * The button starts Evolve, which sends the request, plays the effects, reports the result and
 * closes the window. The closing event hands isUpgrade to the caller, so it must be set before
 * Close.
 */
using System.Collections;
using Morvik.Pet;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Shows the materials for a pet's next form, and lets it evolve.</summary>
public sealed class PetEvolutionWindowController : PetPreviewWindowControllerAbstract
{
    /// <summary>
    /// Seconds between the start of the effects and the result dialog.
    /// </summary>
    const float AdmirationTime = 2.5f;

    readonly PetEvolutionDataObject needs = new();
    PetEvolutionContentView view = null!;
    PetContentCellViewController? cell;
    /// <summary>
    /// Set by Create and replaced in ShowNeeds by the fetched data. Evolve compares it with
    /// needs.PetData to see whether crystal_flg was lost.
    /// </summary>
    PetData pet = new();

    /// <summary>Whether the pet has evolved in this window.</summary>
    public bool isUpgrade { get; private set; }

    public override string frameTitle => StringTable.GetStringTable(PetSynEvoMenuUI2);

    public static PetEvolutionWindowController Create(Action<bool>? dest, PetData petData, FrameWindowNavigation? navigation)
    {
        var window = Create<PetEvolutionWindowController>(navigation);
        window.pet = petData;
        // isUpgrade is read when the window closes, not here, so closing without evolving reports
        // false.
        window.onCloseWindowEvent.Add(() => dest?.Invoke(window.isUpgrade));
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(needs.Update_Info(pet));
        ShowPage(PetEvolutionContentView.path, UiWindowNameEnum.PetManageWindow);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (PetEvolutionContentView)info.contentView!;
        view.HeaderText.Value = StringTable.GetStringTable(PetSynEvoMenuUI9);
        view.ListHeaderText.Value = StringTable.GetStringTable(PetSynEvoMenuUI10);
        view.GenericButton1Text.Value = StringTable.GetStringTable(PetSynEvoMenuUI2);
        view.GenericButton1.OnClick.Add(() =>
        {
            // Ignores clicks while a task holds the block. Otherwise a second click could start a
            // second evolution.
            if (!taskBlockGroup.isBlocking)
                StartTask(Evolve());
        });
        cell = view.PetContentCellView.Object.Add<PetContentCellViewController>();
        cell.View = view.PetContentCellView;
        cell.View.MainButton.Navigation.Mode = NavigationMode.None;
        ShowNeeds();
    }

    void ShowNeeds()
    {
        pet = needs.PetData;
        var canEvolve = PetUtil.CheckEvolution(pet);
        // The exact sum is enough: 5,000 G pays a cost of 5,000 G.
        var isRich = needs.PossessionMoney >= needs.TotalCostMoney;
        view.TotalMoneyText.Value = $"{StringTable.GetStringTable(PetSynEvoMenuUI11)}:{needs.TotalCostMoney:#,0} G";
        view.PossessionMoneyText.Value = $"{StringTable.GetStringTable(PetSynEvoMenuUI12)}:{NeedText.Mark($"{needs.PossessionMoney:#,0} G", isRich)}";
        view.GenericButton1.Interactable = canEvolve && needs.IsLvEnough && needs.IsMaterialEnough && isRich;
        // The first case that applies picks the text. A pet that can evolve but lacks both level
        // and money shows PetSynEvoMenuUI15, not the text about money.
        view.WarningText.Value = StringTable.GetStringTable(pet.IsOutWithSomebody && !pet.IsTakenBy(PlayerController.inst.playerNo) ? PetBoxUI38
            : !canEvolve ? PetSynEvoMenuUI35 : !needs.IsLvEnough ? PetSynEvoMenuUI15
            : !needs.IsMaterialEnough ? PetSynEvoMenuUI17 : !isRich ? ChallengeDungeonRewardUI16 : PetSynEvoMenuUI14);
        // The next form may be too large for the pet's case. The pet then leaves the case, and its owner loses the bonuses that it gives
        // there.
        if (view.GenericButton1.Interactable && pet is { crystal_flg: true, petsElement: { } kind } && GlobalResources.instance.petsData.FindNextRankPet(kind) is { } next)
            view.WarningText.Value = string.Format(StringTable.GrowsInItsCase, next.caseCapacitySize);
        view.MaterialItemText.Value = string.Join('\n', needs.NeedMaterial.Select(need => need.name));
        view.MaterialCountText.Value = string.Join('\n', needs.NeedMaterial.Select(need => NeedText.Count(need.possession_count, need.need_count)));
        cell!.UpdatePetData(pet);
        PreviewStart(view, pet);
    }

    IEnumerator Evolve()
    {
        // Starts as a failure, so an answer that does not arrive is handled like a refusal.
        var result = GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block())
        {
            yield return CommonUtilBase.WhileConnecting(needs.EvolutionTask(answer => result = answer));
            if (result != GAMEAPIRESULT_OK)
            {
                yield return OkDialog.Create(null, StringTable.GetStringTable(EquipEvolutionResultFailUI1),
                    StringTable.GetStringTable(result == GAMEAPIRESULT_TOO_LOW_MONEY ? ChallengeDungeonRewardUI16 : EquipEvolutionResultFailUI2));
                // Leaves the window open with isUpgrade still false. The using statement releases
                // the block here too.
                yield break;
            }
            // Set before the waits below, so that the caller learns of the evolution even if the
            // window closes during them.
            isUpgrade = true;
            EffectManager.StartEvolvedEffect();
            UISoundManager.PlaySound(UISoundManager.SoundType.JobChange);
            PreviewStart(view, needs.PetData);
            PlayerController.inst.PetCtrl?.Rejoice();
            // Shows the result a little later, because the dialog would cover the pet's new appearance.
            yield return new Seconds(AdmirationTime);
            var news = StringTable.GetStringTable(PetSynEvoMenuUI16);
            // The extra line appears only if the pet was in its case before and is not any more.
            yield return OkDialog.Tell(EquipEvolutionResultSuccessUI1, pet.crystal_flg && !needs.PetData.crystal_flg ? $"{news}\n{StringTable.OutgrewItsCase}" : news);
        }
        Close();
    }
}
