public partial class SceneManager
{
    SyncTimeAnimation? syncTimeAnimation;
    double sleepStartTime;
    DateTime sleepStartDateTime;

    /// <summary>Synchronises the map's animations with the server's clock.</summary>
    public void SyncMapAnimation(SceneObject? mapObject)
    {
        syncTimeAnimation = mapObject?.GetBelow<SyncTimeAnimation>() is { isUsable: true } found ? found : null;
        syncTimeAnimation?.Seek(serverTimeManager.EmulationTime);
    }

    protected override void OnPause(bool paused) => SyncAnimationPause(paused);

    // Moving floors continue for all other players while this game is paused, so their position is corrected afterwards.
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
