using System.Collections;

// Gives new players their first job automatically in the tutorial, if the game's settings say so.
partial class FieldLogin
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK;

    IEnumerator SetUpFirstJob()
    {
        var first = GlobalResources.instance.constData.createCharaFirstJobNo;
        var jobs = GlobalResources.instance.jobData;
        if (first <= 0 || !SceneManager.inst.isCurrentTutorialMap || jobs.FindByJobID(first) is not { } target || jobs.FindBaseJobElement(target.id) is not { } start)
            yield break;
        JobStrageRespons.JobStrageInfo[]? had = null;
        yield return Answer(CommonApi.GetJobStrageList(list => had = list));
        bool Had(int job) => Array.Exists(had, entry => entry.job_no == job);
        var own = player.jobElement;
        var level = player.playerStatus.level;
        if (had is null || Had(first) || own is null || own.jobRank >= target.jobRank)
            yield break;

        var isDone = true;
        if (target.jobRank is >= 2 and <= 6)
        {
            if (jobs.FindBaseJobElement(own.id)?.id != start.id)
            {
                if (level < jobs.job1thChangeLv)
                    yield break;
                yield return ChangeJob(start.id, answer => isDone = answer);
            }
            if (isDone && !Had(start.id))
            {
                if (level < jobs.job2thChangeLv)
                    yield break;
                yield return OpenJob(start.id, answer => isDone = answer);
            }
        }
        if (!isDone || level < jobs.JobChangeMinLv(target.jobRank))
            yield break;
        yield return OpenJob(first, answer => isDone = answer);
        if (isDone)
            yield return ChangeJob(first, answer => isDone = answer);
        if (isDone)
            yield return FillShortcuts(first);
    }

    IEnumerator ChangeJob(int job, Action<bool> dst)
    {
        var isDone = false;
        yield return Answer(CommonApi.JobChangeStart(reply => isDone = (int)reply.result == Success, job));
        dst(isDone);
    }

    IEnumerator OpenJob(int job, Action<bool> dst)
    {
        var isDone = false;
        yield return Answer(CommonApi.LiberationJobStart(result => isDone = (int)result == Success, job));
        dst(isDone);
    }

    IEnumerator FillShortcuts(int job)
    {
        // Learns the skills that cost nothing first, because only learned skills can be put on the shortcut bar.
        yield return Morvik.CommonUtil.AutoLearnSkillMasterToZeroCost(null, job);
        InventoryListResponsePacket.Bag[] bag = [];
        yield return Answer(CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag));
        if (ShortCutManager.m_inst is { } bar)
            yield return Answer(bar.LayOutForJob(job, bag));
    }
}
