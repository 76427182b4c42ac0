using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;
using Bag = InventoryListResponsePacket.Bag;

// Dialogue with an NPC who offers jobs. The NPC describes the character's progress and offers the possible changes.
public partial class JobChangeContentViewController
{
    /// <summary>Choices in the menu of an NPC who offers jobs.</summary>
    public enum NpcMenu { None, TotalJobChange, JobReChange, StatusReset, SkillReset }

    /// <summary>IDs of the NPC's texts.</summary>
    enum Saying : byte { TooYoung = 1, SecondStage, NotEnoughExperience, SecondStageOpen, ThirdStageOpen, StillYoung, FirstJob, FourthStageOpen, SecondJob }

    [ModuleInitializer]
    internal static void Register()
    {
        JobChangeGuideButton.changeJob = npc => Execute(npc, skipMenu: true);
        foreach (var kind in (ReadOnlySpan<NPCType>)[NPCType.JobChange, NPCType.JobChangeRank, NPCType.TotalJobChange])
            NpcServices.Add(kind, (npc, _) => Execute(npc, skipMenu: PlayerController.isAutoPlaying), NpcServices.Ending.QuestsAndReport);
    }

    public static IEnumerator Execute(NPCElement npcElement, bool skipMenu)
    {
        var choice = NpcMenu.None;
        yield return JobChangeNpcPreTask(chosen => choice = chosen, npcElement, skipMenu);
        switch (choice)
        {
            case NpcMenu.TotalJobChange or NpcMenu.JobReChange:
                yield return ExecuteJobChage(npcElement, isRechange: choice == NpcMenu.JobReChange);
                break;
            case NpcMenu.StatusReset:
                yield return StatusReset();
                break;
            case NpcMenu.SkillReset:
                yield return SkillReset();
                break;
        }
    }

    static IEnumerator JobChangeNpcPreTask(Action<NpcMenu> resultAction, NPCElement npcElement, bool skipMenu)
    {
        ChrStatResponsePacket? status = null;
        JobStrageRespons.JobStrageInfo[] stored = [];
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(reply => status = reply));
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => stored = list));
        if (status is null || Tables.jobData.FindByJobID(status.inJobNo) is not { } job)
            yield break;
        int level = status.inBaseLv;
        if (level < Tables.jobData.job1thChangeLv)
        {
            yield return Say(npcElement, Saying.TooYoung);
            yield break;
        }
        if (job.jobRank == 0)
        {
            yield return Say(npcElement, Saying.FirstJob);
            resultAction(NpcMenu.JobReChange);
            yield break;
        }
        var first = Tables.jobData.FindBaseJobElement(job.id)!;
        var isReleased = Array.Exists(stored, entry => entry.job_no == first.id);
        if (!isReleased && level >= Tables.jobData.job2thChangeLv)
            yield return ReleaseSecondStage(() => isReleased = true, npcElement, job, status.inJobNowExp);
        yield return TellNews(npcElement, stored, job, level, isReleased);
        yield return Choose(resultAction, npcElement, job, level, isReleased, skipMenu);
    }

    static IEnumerator ReleaseSecondStage(Action released, NPCElement npc, JobElement job, int experience)
    {
        if (Tables.constData.secondJobChangeNeedJexp is > 0 and var needed)
        {
            yield return Say(npc, Saying.SecondStage);
            if (experience < needed)
            {
                yield return Say(npc, Saying.NotEnoughExperience);
                yield break;
            }
            var isWanted = false;
            yield return YesNoDialog.Create(isYes => isWanted = isYes,
                $"{GetStringTable(SecondJobChangeUIUnlockUI2)}\n{GetStringTable(ParamName_JEXP_Short)} {experience:N0}/{needed:N0}");
            if (!isWanted)
                yield break;
        }
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.LiberationJobStart(answer => result = answer, job.id));
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
        {
            EffectManager.StartJob1Effect();
            UISoundManager.PlaySound(UISoundManager.SoundType.SkillLearn);
            released();
            yield return Tell($"{GetStringTable(SecondJobChangeUIUnlockUI4)}\n{GetStringTable(SecondJobChangeUIUnlockUI5)}");
        }
        else
            yield return Tell(GetStringTable(BlackListReportUI9));
    }

    static IEnumerator TellNews(NPCElement npc, JobStrageRespons.JobStrageInfo[] stored, JobElement job, int level, bool isReleased)
    {
        var highest = stored.Select(entry => Tables.jobData.FindByJobID(entry.job_no)).OfType<JobElement>().Append(job)
            .Where(other => other.jobGroupNo == job.jobGroupNo).Max(other => other.jobRank);
        var announced = $"ThirdJobUIUnlock{CharacterKey.Own}";
        Saying? way = highest switch
        {
            1 when isReleased && level >= Tables.jobData.job2thChangeLv => Saying.SecondStageOpen,
            2 when level < Tables.jobData.job3thChangeLv => Saying.SecondJob,
            2 when Preferences.GetInt(announced) != 0 => Saying.ThirdStageOpen,
            3 => Saying.FourthStageOpen,
            _ => null,
        };
        if (way is { } words)
        {
            // Players who already have the materials for the next job are not told where to find them.
            Bag[] bag = [], garage = [];
            yield return CommonUtilBase.WhileConnecting(CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag));
            yield return CommonUtilBase.WhileConnecting(CommonApi.ListupGarageStart((items, _) => garage = items));
            if (!HasAll([.. bag, .. garage], job))
                yield return Say(npc, words);
        }
        else
        {
            if (highest == 2)
            {
                Preferences.Set(announced, 1);
                EffectManager.StartJob1Effect();
                UISoundManager.PlaySound(UISoundManager.SoundType.SkillLearn);
                yield return OkDialog.Create(null, "", $"{GetStringTable(ThirdJobReleaseUI2)}\n{GetStringTable(ThirdJobReleaseUI3)}", DialogBase.BackgroundType.None);
            }
            if (level <= Tables.constData.reJobChangeLv)
                yield return Say(npc, Saying.StillYoung);
        }
    }

    static bool HasAll(Bag[] owned, JobElement job) => Tables.jobData.FindElementsByFormer(job.id)
        .Any(next => Tables.secondFeatureSettingData.Find(next.id) is { unlockItemDict: { Count: > 0 } things }
            && things.All(part => owned.Where(item => item.itemNo == part.Key && !item.locked).Sum(item => item.itemCount) >= part.Value));

    static IEnumerator Say(NPCElement npc, Saying what) => CommonApi.PagedMessageExec(npc, (byte)what);
}
