public partial class SceneManager
{
    SyncTimeAnimation? syncTimeAnimation;
    double sleepStartTime;
    DateTime sleepStartDateTime;

    /// <summary>Sets the map's animations by the server's clock.</summary>
    public void SyncMapAnimation(SceneObject? mapObject)
    {
        syncTimeAnimation = mapObject?.GetBelow<SyncTimeAnimation>() is { isUsable: true } found ? found : null;
        syncTimeAnimation?.Seek(serverTimeManager.EmulationTime);
    }

    protected override void OnPause(bool paused) => SyncAnimationPause(paused);

    // While the game sleeps, moving floors go on for all other players.
    void SyncAnimationPause(bool isPause)
    {
        if (!syncTimeAnimation.Exists())
            return;
        if (isPause)
        {
            sleepStartTime = Clock.Real;
            sleepStartDateTime = serverTimeManager.EmulationTime;
        }
        else
            syncTimeAnimation.Seek(sleepStartDateTime.AddSeconds(Clock.Real - sleepStartTime));
    }
}
