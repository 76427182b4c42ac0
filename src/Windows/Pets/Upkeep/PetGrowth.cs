using System.Collections;
using Equip;
using static StringTable.TableData;

/// <summary>The ways into the windows in which a pet grows. They call back with whether it did, unless it cannot.</summary>
public static class PetGrowth
{
    extension(EquipUpgradeUtil)
    {
        /// <summary>Lets the player feed a pet that has more to learn, if he has anything that it eats.</summary>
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

        /// <summary>Lets a pet that has learned all become the next one of its line.</summary>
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
