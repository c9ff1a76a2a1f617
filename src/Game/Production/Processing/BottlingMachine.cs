/*
 * Assembles the machine from its hopper, front, moving parts, stock figure and sparkles, and
 * passes events on to them. MachineWorks and the figure get functions instead of values, so they
 * follow the room's stock without being told of changes. Work is the call for a finished bottle:
 * it heats up the moving parts and gives the whole machine a bounce.
 */
namespace Greenstack.Game;

/// <summary>The bottling machine with its hopper. It simmers while anything grows, and surges for every bottle.</summary>
internal sealed class BottlingMachine : BaseComponent
{
    private static readonly ParticleStyle Enchantment = new()
    {
        Sprites = ["ui/spark-small"],
        Colors = [Palette.Gold, Palette.Paper],
        Rate = 14,
        Area = new Vector2(180, 140),
        Speed = (15, 45),
        Direction = (70, 110),
        Zoom = (0.6f, 1.2f),
    };

    private readonly ParticleEmitter enchantment = new(Enchantment);
    private readonly MachineWorks works;
    private readonly FigureRenderer BalanceLabel;

    public BottlingMachine()
    {
        works = new MachineWorks(() => Stock >= 1 || IsEnchanted || LocationState.AssignedPlotCount > 0);
        var digits = new TextStyle { Size = 15, Color = Palette.QuietOnDark };
        BalanceLabel = new FigureRenderer(() => Stock, digits, new Vector2(54, 22));
    }

    public ProcessingBinController Hopper { get; } = new();

    /// <summary>It sparkles while a legendary manager runs it.</summary>
    public bool IsEnchanted
    {
        get;
        set
        {
            // Acts only on a change, so setting the same value again doesn't restart the sparkles.
            // The field is assigned last because both checks need the old value.
            if (value && !field)
                enchantment.Play();
            else if (!value && field)
                enchantment.Stop();
            field = value;
        }
    }

    private double Stock => LocationState.ProcessingRoom.Balance;

    public void Work()
    {
        works.Surge();
        Bounce(strength: 1);
    }

    /// <summary>
    /// Widens and flattens by the same share, 1.8 percent at strength 1.
    /// </summary>
    public void Bounce(float strength) => Owner.PunchScale(new Vector2(0.018f, -0.018f) * strength, 0.25f);

    protected override void OnAttach()
    {
        Owner.Place(Hopper, -34, 147, 0.94f);
        Owner.PlaceSprite("processing/machine", 0, 0);
        Owner.AddChildWith(works);
        Owner.Place(BalanceLabel, 36, 26);
        Owner.Place(enchantment, 0, 80);
    }
}
