using System.Runtime.CompilerServices;

static class EffectCommands
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddCommand("forceeffect", args =>
    {
        var effects = SceneManager.effectManager;
        var place = args.Vector(1);
        // An effect that has not been used before must still be loaded. It is then shown late instead of not at all, because the server has
        // requested it.
        if (effects.Exists() && effects.MakeEffect(args[0], place, Quaternion.Identity, null) is null)
            effects.StartEffect(effect => effect?.Transform.Position = place, args[0], EffectManager.UsualStayTime);
    });
}
