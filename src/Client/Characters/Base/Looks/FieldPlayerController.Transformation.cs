using System.Collections;

// Characters with the job of summoner can transform into other humans or creatures.
public partial class FieldPlayerController
{
    /// <summary>ID of the character's transformation; 0 for none.</summary>
    public int transformedId { get; private set; }
    public bool isTransformed => transformedId > 0;

    public TaskHandle? StartSummonerTransform(int transformId) =>
        GlobalResources.instance.summonerTransformData.Find(transformId) is { } row ? StartSummonerTransform(row) : null;

    public TaskHandle StartSummonerTransform(SummonerTransformElement row) => StartTask(StartSummonerTransformTask(row));
    public TaskHandle EndSummonerTransform() => StartTask(EndSummonerTransformTask());

    protected virtual IEnumerator StartSummonerTransformTask(SummonerTransformElement row)
    {
        EndMount(immediate: true);
        transformedId = row.id;
        UpdatePetInfo();
        var change = row.transformType == SummonerTransformElement.TransformType.Monster && GlobalResources.instance.monsterData.Find(row.transformTypeId) is { } kind
            ? AvatarUtil.SetFixedTransformMonsterTask(this, kind)
            : LookOf(row) is { } look ? AvatarUtil.SetFixedTransformAvatarTask(this, look) : null;
        if (change is null)
        {
            // If the model for the transformation is missing, the character keeps its own shape instead of only losing its pet and clothes.
            transformedId = 0;
            UpdatePetInfo();
            yield break;
        }
        reserveAvatarInfo = null;
        yield return change;
        // Stops here if the character has died in the meantime, or has transformed into something else.
        if (transformedId != row.id)
            yield break;
        StopSkill(false);
        DoIdling();
        ResetInputType();
        yield return null;
    }

    /// <summary>
    /// Stores a new appearance for a transformed character. Its weapons change at once; the rest is shown when the transformation ends.
    /// </summary>
    public IEnumerator ChangeBehindShape(AvatarDisplay display, byte rightCategory, byte leftCategory)
    {
        stashAvatar.Put(display, rightCategory, leftCategory);
        if (GlobalResources.instance.summonerTransformData.Find(transformedId) is { } row && LookOf(row) is { } look)
            yield return AvatarUtil.SetFixedTransformAvatarTask(this, look);
    }

    static AvatarsElement? LookOf(SummonerTransformElement row) =>
        row.transformType == SummonerTransformElement.TransformType.Avatar ? GlobalResources.instance.avatarsData.Find(row.transformTypeId) : null;

    protected virtual IEnumerator EndSummonerTransformTask()
    {
        transformedId = 0;
        if (stashAvatar.Has)
        {
            stashAvatar.Pop(this);
            yield return AvatarUtil.SetAvatarTask(this, avatarDisplay, rightEquipWeaponType, leftEquipWeaponType, SceneManager.inst.graphicConfig.GetAvatarQuality(this));
        }
        UpdatePetInfo();
        if (isDead)
            AnimPlayWrapper(GetSysMotion(ActionAnimationType.DeadDown));
        else
        {
            StopSkill(true);
            DoIdling();
        }
    }
}
