namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Leaves the fight with a boss to the player, who takes over the controls. If the player does not, the character does something else until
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
        // The character may still be in the middle of a blow when this node starts, so only the next attack counts as the player's.
        if (!PlayerController.inst.skillContoroler.isAttacking())
            _isIdle = true;
        else if (_isIdle)
            Runner.StopNode(false);
    }
}
