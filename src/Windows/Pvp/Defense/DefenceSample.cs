using System.Runtime.CompilerServices;

/// <summary>
/// Sample data for the window preview: result of a defence battle (players protect a target against monsters) that was won.
/// </summary>
static class DefenceSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<DefenseResultContentView>(page =>
    {
        var defence = GlobalResources.instance.defenseData.FindAll(_ => true)[^1];
        var missions = GlobalResources.instance.defenseMissionData.FindAllByDefenseID(defence.id);
        DefenseResultWindowController.Fill(page, new(defence, new()
        {
            score = 2945, baseScore = 1245, rank = DefenseResult.Rank.S, reward_exp = 15600, reward_jexp = 5200, reward_itemS = [new() { id = 6026001, cnt = 7, sendBag = true }],
            missionS = [.. missions.Take(3).Select(mission => new DefenseResult.Mission { id = mission.id, score = mission.score, clear = true })],
        }));
    });
}
