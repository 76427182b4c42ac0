/// <summary>Shows the effects of the field. There are none yet.</summary>
public sealed partial class EffectManager : SingletonBehaviour<EffectManager>
{
    /// <summary>The quality was changed; the next field loads its effects anew.</summary>
    public static bool needChangeEffectQuality;

    public static TaskHandle LoadShadowEffect(Action<string?> callback) => instance.StartTask(Nothing(() => callback(null)));

    public static TaskHandle LoadSystemEffectStart(Action<string> callback, Action<int, int>? progress) => instance.StartTask(Nothing(() =>
    {
        progress?.Invoke(1, 1);
        callback("");
    }));

    public void Reset()
    {
    }

    static System.Collections.IEnumerator Nothing(Action done)
    {
        done();
        yield break;
    }
}
