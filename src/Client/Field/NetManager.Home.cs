using System.Collections;

public partial class NetManager
{
    /// <summary>
    /// Makes the lobby the character's home point (the position to which it returns after death), whatever it was before.
    /// </summary>
    public TaskHandle LoadHomeFieldNo(Action? result) => StartTask(LoadHomeFieldNoInternal(result));

    IEnumerator LoadHomeFieldNoInternal(Action? result)
    {
        var lobby = FieldSpecialElement.SystemFieldLoby.fieldId;
        var entrance = GlobalResources.instance.constData.homeEntranceNo;
        yield return CommonApi.GetHomeInfoStart((field, at) => (homeFieldNo, homeEntranceNo) = (field, at));
        if ((homeFieldNo, homeEntranceNo) != (lobby, entrance))
        {
            CommonApi.ChangeHomeStart(_ => { }, lobby, entrance);
            homeFieldNo = lobby;
            homeEntranceNo = entrance;
        }
        result?.Invoke();
    }
}
