/// <summary>Receives one text from the device's native code, which finds this object and its method by their names.</summary>
public sealed class NativeStringMessageReciever : Component
{
    public const string methodName = nameof(recieveNativeMessage);

    public static int IncrementalValue { get; private set; }

    public string message { get; private set; } = "";

    /// <summary>Whether the response of the native code has arrived.</summary>
    public bool recieved { get; private set; }

    public Action<string>? action { get; set; }

    public static NativeStringMessageReciever Create(string name = "????") =>
        new SceneObject($"{nameof(NativeStringMessageReciever)}_{name}_{++IncrementalValue}").Add<NativeStringMessageReciever>();

    public void recieveNativeMessage(string message)
    {
        this.message = message;
        recieved = true;
        action?.Invoke(message);
    }
}
