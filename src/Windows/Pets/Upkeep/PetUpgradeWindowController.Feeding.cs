/*
 * Carries out the meal: UpgradeTask asks the player, sends the picked food, fetches the pet again
 * and shows what changed. Report compares the fetched pet with petData, which still holds the
 * state from before the meal.
 */
using System.Collections;
using Morvik.Util;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

public sealed partial class PetUpgradeWindowController
{
    IEnumerator UpgradeTask()
    {
        const string key = "PetUpgradeWindowController::UpgradeTask";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using (taskBlockGroup.Block(key))
        {
            // Both start on the negative side, so a missing answer counts as no and a missing
            // reply as failure.
            var (isMeant, result) = (false, GAMEAPIRESULT_FAIL);
            yield return YesNoDialog.Create(isYes => isMeant = isYes,
                StringTable.GetStringTable(PetStrollUI8), StringTable.GetStringTable(PetStrollUI9),
                BackgroundType.Tint);
            if (!isMeant)
                yield break;
            PetData? fed = null;
            yield return CommonUtilBase.WhileConnecting(Feed());
            isUpgrade = result == GAMEAPIRESULT_OK;
            if (isUpgrade)
                SoundManager.AddWorkSound("Sound/314_MUNCH");
            // The following pet rejoices only if it is the one that was fed.
            if (isUpgrade && PlayerController.inst.PetCtrl is { } follower && petData.IsTakenBy(PlayerController.inst.playerNo))
                follower.Rejoice();
            yield return OkDialog.Create(null, StringTable.GetStringTable(PetSynEvoMenuUI1),
                isUpgrade ? Report(fed ?? petData) : StringTable.GetStringTable(BlackListReportUI8));

            IEnumerator Feed()
            {
                yield return CommonApi.PetFeedStart(answer => result = answer, petData.pet_uid,
                    [.. rightList.GetAllItems().Select(item => new MinimumItemInfo(item.itemUniqueNo, item.itemNo, item.itemCount))]);
                if (result == GAMEAPIRESULT_OK)
                    yield return CommonApi.GetPetInfoStart(pet => fed = pet, petData.pet_uid);
            }
        }
        // Also reached after a failed request, but not if the player declines.
        Close();
    }

    string Report(PetData fed)
    {
        return $"{StringTable.GetStringTable(PetSynEvoMenuUI29)}\n\n{LevelOf(petData)}→<color=yellow>{LevelOf(fed)}</color>\n\n"
            + PetUtil.GetChangeValueStatusText(petElement.StatusAt(petData.st_lv), petElement.StatusAt(fed.st_lv));

        // Uses the same last level for both states, as feeding changes the level and not the kind.
        string LevelOf(PetData pet) => $"Lv {pet.st_lv}/{petElement.max_lv}({PetUtil.GetLvPer(pet)}%)";
    }
}
