// Countdown that both players see before a league fight.
public partial class PvController
{
    const string EffectPath = "GELM/CountdownEffect/pvp_f_";
    const int LastSeconds = 3;

    readonly SceneObject?[] countDownEffects = new SceneObject?[LastSeconds];
    bool isCountingDown, countDownForceStart;

    void StartCountDown()
    {
        isCountingDown = true;
        StartButtonDelete();
        SetCountTime(Clock.Now, Constants.leagueBattleStartReadySec);
    }

    void ShowCountDown()
    {
        var left = GetCountTime();
        if (left is > 0 and <= LastSeconds)
            countDownEffects[left - 1] ??= UIUtil.CreateUI($"{EffectPath}{left}", CanvasManager.Layer.UIEffect);
        else if (left > 0)
            ShowOpponents(left);
        // Only the first of the two players requests the start, so that it is not requested twice.
        if (left > 0 || countDownForceStart || !IsFirst)
            return;
        countDownForceStart = true;
        StartTask(PvpForceStart());
    }

    void EndCountDown()
    {
        isCountingDown = false;
        foreach (var effect in countDownEffects)
            Destroy(effect);
        Destroy(opponents?.Object);
    }
}
