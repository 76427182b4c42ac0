using System.Runtime.CompilerServices;

static class EffectCommands
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddCommand("forceeffect", args =>
    {
        var effects = SceneManager.effectManager;
        var place = args.Vector(1);
        // The first one still has to be loaded, and is worth the wait: somebody has made something.
        if (effects.Exists() && effects.MakeEffect(args[0], place, Quaternion.Identity, null) is null)
            effects.StartEffect(effect => effect?.Transform.Position = place, args[0], EffectManager.UsualStayTime);
    });
}
