/*
 * Registers two samples with the window preview as soon as the module is initialized, so nothing
 * has to call it. Each callback builds its data only when it runs, then hands it to the controller
 * on the previewed object.
 */
using System.Runtime.CompilerServices;
using static LerningSkillLoadResponsePacket;

/// <summary>Sample data for the window preview: the skill tree of the job Dawnblade, in which some skills are learned.</summary>
static class SkillTreeSample
{
    const int Dawnblade = 42;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<SkillTreeContentView>(page =>
        {
            var skills = new LearnSkillDatas();
            skills.learnSkills.AddRange([.. ((int[])[4201, 4202, 4211, 4231, 4251]).Select(no => new LerningSkillInfo(no))]);
            WindowPreview.RunInner(skills.GetUnlockJobSkill(found => skills.datas[Dawnblade] = found, Dawnblade));
            // With isPreviewMode true, IsLearned would return false for every skill, whatever was
            // added above.
            var tree = new SkillTreeData(Dawnblade, skills, isPreviewMode: false);
            // Calls Init directly because UpdateTask would send server requests. Bag and garage
            // are empty here.
            tree.Init([], []);
            page.Object.GetOrAddComponent<SkillTreeContentViewController>().SetData(tree);
        });
        WindowPreview.AddSample<SkillLevelUpPopupView>(popup =>
        {
            var skills = GlobalResources.instance.skillItemData;
            var levels = SkillTreeUtil.GetRootsSkillItemElementHashSet(skills.Find(4222)).ConvertAll(skill =>
                new SkillLevelUpData(true, skill, 2400, 1, 19, Dawnblade, [], [], []));
            popup.GetOrAddComponent<SkillLevelUpPopupController>().SetupSkillLevelUpData(new(levels, 2, 3));
        });
    }
}
