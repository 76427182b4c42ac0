using System.Collections;

// A summoner who goes about as somebody else.
public partial class FieldPlayerController
{
    /// <summary>As what; 0 for itself.</summary>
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
        var change = row.transformType switch
        {
            SummonerTransformElement.TransformType.Monster when GlobalResources.instance.monsterData.Find(row.transformTypeId) is { } kind =>
                AvatarUtil.SetFixedTransformMonsterTask(this, kind),
            SummonerTransformElement.TransformType.Avatar when GlobalResources.instance.avatarsData.Find(row.transformTypeId) is { } look =>
                AvatarUtil.SetFixedTransformAvatarTask(this, look),
            _ => null,
        };
        if (change is null)
        {
            // Without a shape to turn into, the character would lose its pet and clothes.
            transformedId = 0;
            UpdatePetInfo();
            yield break;
        }
        yield return change;
        StopSkill(false);
        DoIdling();
        ResetInputType();
        yield return null;
    }

    protected virtual IEnumerator EndSummonerTransformTask()
    {
        transformedId = 0;
        if (stashAvatar.Has)
        {
            stashAvatar.Pop(this);
            yield return AvatarUtil.SetAvatarTask(this, avatarDisplay, rightEquipWeaponType, leftEquipWeaponType, UsingGraphicsQuality);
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
