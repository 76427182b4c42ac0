namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Leaves the fight with a ruler to the player, who takes over the character for it. Until then the character does something else, up to
/// the next level.
/// </summary>
public sealed class LeaveFightActionNode(MonsterElement ruler) : IActionNode
{
    const double Patience = 20;

    double _end;
    bool _isIdle;

    public bool isFinish => Clock.Now >= _end && AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    static AutoGuidePlayerController Runner => PlayerController.inst.autoGuideController;

    public void OnStart()
    {
        _end = Clock.Now + Patience;
        _isIdle = false;
        Runner.NoteLeftFight(ruler.monster_no);
        InformTextWindow.ShowText(string.Format(StringTable.BossIsYours, ruler.monster_jname));
    }

    public void OnUpdate()
    {
        // It may come here in the middle of another blow.
        if (!PlayerController.inst.skillContoroler.isAttacking())
            _isIdle = true;
        else if (_isIdle)
            Runner.StopNode(false);
    }
}
