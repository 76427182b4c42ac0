using System.Collections;
using Equip;
using static StringTable.TableData;

/// <summary>
/// Opens the windows in which a pet is fed or evolves. The callback receives whether the pet was fed or evolved; it is not called if that
/// is refused.
/// </summary>
public static class PetGrowth
{
    extension(EquipUpgradeUtil)
    {
        /// <summary>Lets the player feed a pet that is not yet on its last level, if they have any food for it.</summary>
        public static IEnumerator PetUpgrade(Action<bool> resultAction, PetData pet, FrameWindowNavigation? navigation)
        {
            if (pet.petsElement is not { } kind || pet.st_lv >= kind.max_lv)
            {
                yield return OkDialog.Tell(PetStrollUI2, PetStrollUI14);
                yield break;
            }
            var food = new PetUpgradeDataController();
            yield return CommonUtilBase.WhileConnecting(food.Initialize());
            if (!food.CheckFoodHaveThanOne(pet.pet_no))
            {
                yield return OkDialog.Tell(PetStrollUI2, PetStrollUI15);
                yield break;
            }
            var window = PetUpgradeWindowController.Create(resultAction, food, pet, navigation);
            yield return Until.Gone(window);
        }

        /// <summary>Lets a pet on its last level evolve into its next form.</summary>
        public static IEnumerator PetEvolution(Action<bool> resultAction, PetData pet, FrameWindowNavigation? navigation)
        {
            var kind = pet.petsElement;
            if (kind is null || GlobalResources.instance.petsData.FindNextRankPet(kind) is null)
                yield return OkDialog.Tell(PetSynEvoMenuUI2, PetSynEvoMenuUI35);
            else if (pet.st_lv < kind.max_lv)
                yield return OkDialog.Tell(PetSynEvoMenuUI2, PetSynEvoMenuUI15);
            else
            {
                var window = PetEvolutionWindowController.Create(resultAction, pet, navigation);
                yield return Until.Gone(window);
            }
        }
    }
}
