using System.Reflection;
using System.Runtime.CompilerServices;
using Greenstack.Game;

namespace Greenstack.Desktop;

/// <summary>
/// Has the game's code compiled on a thread of its own. The runtime would compile each method at its first call,
/// and so lose a frame or two whenever a screen opens for the first time.
/// </summary>
internal static class WarmUp
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Start() =>
        new Thread(CompileAll) { Name = "Warm-up", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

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
}
