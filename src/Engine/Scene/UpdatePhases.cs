/*
 * Gives each update phase its own bit, so one value combines several: Start with Update is 5.
 */
namespace Greenstack.Engine;

[Flags]
internal enum UpdatePhases
{
    None = 0,
    Start = 1,
    FixedUpdate = 2,
    Update = 4,
    LateUpdate = 8,
}
