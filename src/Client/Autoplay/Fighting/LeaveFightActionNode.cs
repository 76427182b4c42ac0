namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Leaves the fight with a boss to the player, who has to take over the controls. If the player does not, auto-play ignores the boss until
/// the character reaches the next level.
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
        // The character may still be attacking when this node starts. Only a later attack shows that the player has taken over.
        if (!PlayerController.inst.skillContoroler.isAttacking())
            _isIdle = true;
        else if (_isIdle)
            Runner.StopNode(false);
    }
}
