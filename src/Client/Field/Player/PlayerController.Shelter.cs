// Players take no damage for some seconds after a revival and after entering a map. An effect shows how long this lasts.
public partial class PlayerController
{
    const string ShelterEffect = "SHELTER";

    SceneObject? _shelter;

    void ShowShelter()
    {
        var isSafe = NetManager.inst.isTimedDamageAnnul && !isDead && SceneManager.inst.currentField is { isLobby: false };
        if (isSafe == _shelter.Exists())
            return;
        if (isSafe)
        {
            _shelter = SceneManager.effectManager.GetSystemEffectObjectByID(ShelterEffect);
            _shelter?.SetParent(Object, keepWorld: false);
        }
        else
            _shelter!.Destroy();
    }
}
