using System.Runtime.CompilerServices;

static class EffectCommands
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddCommand("forceeffect", args =>
    {
        if (SceneManager.effectManager.Exists())
            SceneManager.effectManager.MakeEffect(args[0], args.Vector(1), Quaternion.Identity, null);
    });
}
