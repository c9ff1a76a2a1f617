using System.Reflection;
using System.Runtime.CompilerServices;
using Greenstack.Game;

namespace Greenstack.Desktop;

/// <summary>Has other threads do ahead what the runtime would leave until it is first needed.</summary>
internal static class WarmUp
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// For while the window opens. Nobody waits for these: what fails here fails again where it is needed, and is reported there.
    /// </summary>
    public static void RehearseBoot()
    {
        _ = Task.Run(RehearseDesign);
        _ = Task.Run(RehearseSave);
        _ = Task.Run(() => (Rig.Packaged, TextStyles.Title));
    }

    /// <summary>For after the first picture: any sooner, the boot would have to queue for the compiler.</summary>
    public static void StartCompiling() =>
        new Thread(CompileAll) { Name = "Warm-up", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>Compiled at its first call, each method would lose a frame or two whenever a screen first opens.</summary>
    public static void CompileAll()
    {
        Type[] types = [.. typeof(World).Assembly.GetTypes(), .. typeof(GreenstackGame).Assembly.GetTypes()];
        foreach (Type type in types.Where(type => !type.IsSubclassOf(typeof(Delegate))))
        {
            foreach (MethodBase method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }

    /// <summary>Most of the time of a first reading or writing goes into making the readers and writers.</summary>
    private static void RehearseDesign()
    {
        GameConfigData design = GameJson.Read<GameConfigData>(GameConfigData.PackagedText) ?? new();
        _ = DesignCheck.Run(design.Settings);
    }

    private static void RehearseSave()
    {
        using var world = new World();
        _ = GameJson.Read<GameState>(GameJson.Write(new GameState()));
    }
}
