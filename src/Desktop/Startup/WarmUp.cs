using System.Reflection;
using System.Runtime.CompilerServices;
using Greenstack.Game;

namespace Greenstack.Desktop;

/// <summary>Lets other threads do in advance what the runtime would only do when it is first needed.</summary>
internal static class WarmUp
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Call this while the window opens. Nobody waits for these tasks. What fails here fails again where it is
    /// needed, and is reported there.
    /// </summary>
    public static void RehearseBoot()
    {
        _ = Task.Run(RehearseDesign);
        _ = Task.Run(RehearseSave);
        _ = Task.Run(() => (Rig.Packaged, TextStyles.Title));
    }

    /// <summary>Call this after the first picture. Any sooner, and the boot would have to wait for the compiler.</summary>
    public static void StartCompiling() =>
        new Thread(CompileAll) { Name = "Warm-up", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>
    /// If methods were only compiled at their first call, each screen would lose a frame or two when it first opens.
    /// </summary>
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

    /// <summary>Reading or writing for the first time is slow mostly because the serializer has to be set up.</summary>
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
