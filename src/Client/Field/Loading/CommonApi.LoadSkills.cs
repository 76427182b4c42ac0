/*
 * Turns skills into the resources that they will need. The skills' ids lead to effects and to
 * scripts, each script is split into commands, and summoning or transforming commands lead to
 * monster or avatar models. Script resources are loaded one after another, each awaited before the
 * next.
 */
using System.Collections;
using static AssetBundleManager;
using static Config.GraphicConfig;
using static SummonerTransformElement;

public partial class CommonApi
{
    public static TaskHandle? LoadSkillResourceStart(SkillItemElement[] skillItems, FieldPlayerController? ownerFpc) =>
        CommonUtilBase.StartCoroutine(LoadSkillResourceTask(skillItems, ownerFpc));

    /// <summary>Loads the resources of skills in advance, so that effects are visible from their first use.</summary>
    public static IEnumerator LoadSkillResourceTask(SkillItemElement[] skillItems, FieldPlayerController? ownerFpc)
    {
        var ids = new List<string>();
        foreach (var skill in skillItems)
            skill.GetSkillIds(ids);
        // Unlike the script loads below, this call is not awaited here.
        SceneManager.effectManager.LoadEffectsBySkillIds(ids, ownerFpc);
        // An id without a table entry gives an empty script, which has no commands.
        foreach (var id in ids)
            yield return LoadScriptResourceTask(GlobalResources.instance.skillData.Find(id)?.script ?? "");
    }

    /// <summary>Loads the resources that the commands of a skill's script need.</summary>
    public static IEnumerator LoadScriptResourceTask(string script)
    {
        foreach (var command in script.Split(';', StringSplitOptions.RemoveEmptyEntries))
            yield return LoadCommandResourceTask(command);
    }

    public static IEnumerator LoadCommandResourceTask(string scriptCommand)
    {
        // Only the first two words count: "summon_mob 512 3" gives the word summon_mob and the
        // argument 512. A command without an argument loads nothing.
        if (scriptCommand.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var word, var argument, ..])
            yield break;
        if (word is "summon_mob" or "summon_mob2" or "summon_mob3" or "summon_mob4" or "summon_object"
            && int.TryParse(argument, out var number) && GlobalResources.instance.monsterData.Find(number) is { } monster)
            yield return SceneManager.mobManager.LoadMonsterResourceToCache(monster.msh_name);
        else if (word == "transform" && int.TryParse(argument, out number) && GlobalResources.instance.summonerTransformData.Find(number) is { } change)
            yield return LoadTransformResourceTask(change);
        // Lets a frame pass after each command with an argument, even if its number is invalid or
        // unknown.
        yield return null;
    }

    /// <summary>Loads the model into which a summoner transforms.</summary>
    static IEnumerator LoadTransformResourceTask(SummonerTransformElement change)
    {
        var tables = GlobalResources.instance;
        if (change.transformType == TransformType.Monster && tables.monsterData.Find(change.transformTypeId) is { } monster)
            yield return SceneManager.mobManager.LoadMonsterResourceToCache(monster.msh_name);
        var quality = SceneManager.inst.graphicConfig.GetAvatarQuality(PlayerController.inst);
        // Avatars are loaded in advance only from Middle quality upwards; Middle takes the
        // low-quality resources, High the full ones.
        if (change.transformType != TransformType.Avatar || quality < QualityType.Middle || tables.avatarsData.Find(change.transformTypeId) is not { } look)
            yield break;
        // The callback is empty because the assets only need to be in the cache, where they are
        // kept with the lifetime Scene.
        foreach (var path in AvatarUtil.GetResourceList(look.avatarDisplay, useLowQuality: quality != QualityType.High))
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, _) => { }, path, LoadPriority.Height, CacheLifeTime.Scene);
    }
}
