/*
 * Assembles a decorative shop from sprites and puppets when it is attached, without reading any
 * game state. OnAttach stacks the floors by the real shop's measures and then adds the lift and
 * the outer walls; each floor is an own scene object, so its pieces use heights relative to that
 * floor. The looping tweens and the puppets' clips keep the picture moving with no update method
 * here. AddPerson records each puppet with its usual clip, and Cheer uses that list to interrupt
 * everybody and send them back to work.
 */
namespace Greenstack.Game;

/// <summary>
/// A whole shop in miniature, busy but independent of any save. It uses the real shop's units, with the street at height 0.
/// </summary>
public sealed class BootHouse : Component
{
    /// <summary>
    /// BootTown needs this factor too, to work out where the zoomed house's left edge ends up.
    /// </summary>
    public const float Zoom = 0.53f;

    private const float Left = ShopLayout.Left;
    private const float GrowRoomY = ShopLayout.DispensaryHeight + ShopLayout.ProcessingHeight;
    /// <summary>
    /// Two grow room rows lie between GrowRoomY and the header, matching the two BuildRow calls.
    /// Another row needs a larger factor here, or it would run into the header; the roof, lift and
    /// walls follow from this value.
    /// </summary>
    private const float HeaderY = GrowRoomY + (2 * ShopLayout.RowHeight);
    private const float RoofY = HeaderY + ShopLayout.HeaderHeight;
    private const float BottleSpacing = 32;
    private const float CheerSeconds = 1.2f;

    private static readonly string[] RoofStrains = ["emerald", "amber", "rose", "frost", "violet", "ember", "emerald"];
    private static readonly string[] JarStrains = ["emerald", "violet", "amber", "frost", "rose", "ember", "emerald", "violet"];

    /// <summary>
    /// Filled by AddPerson while the house is built. Clip is what the person does when nobody
    /// cheers.
    /// </summary>
    private readonly List<(Puppet Person, string Clip)> people = [];
    private readonly TextRenderer sign = new(TextStyles.Outlined(25, Palette.Hex(0x0f5f5c)), new Vector2(156, 40))
    {
        Source = static () => LocalizationController.GetText("shop-sign"),
    };

    private Routine? cheering;

    /// <summary>Everybody looks up from their work and waves.</summary>
    public void Cheer()
    {
        people.ForEach(static entry => entry.Person.Play("wave"));
        // A second tap during the wave must cancel the first countdown, or it would end the new
        // wave too early. Two taps one second apart keep everybody waving for 2.2 seconds in all.
        cheering?.Stop();
        cheering = After(CheerSeconds, () => people.ForEach(static entry => entry.Person.Play(entry.Clip)));
    }

    protected override void OnAttach()
    {
        // Zooming the owner shrinks everything below it, so the code that follows can use the real
        // shop's unscaled coordinates.
        Owner.Zoom = Zoom;
        Floor(HeaderY).PlacePlainSprite("growroom/header", Left, 0);
        BuildRow(Floor(GrowRoomY + ShopLayout.RowHeight), "violet", "growroom/decor-fan", ("worker2", 240));
        BuildRow(Floor(GrowRoomY), "rose", "growroom/decor-porthole", ("worker", 168), ("worker2", 318));
        BuildProcessing(Floor(ShopLayout.DispensaryHeight));
        BuildDispensary(Floor(0));
        BuildLift();
        BuildShell();
    }

    private static void BuildProcessing(SceneObject room)
    {
        room.PlacePlainSprite("processing/room", Left, 0);
        room.PlacePlainSprite("processing/window", 316, 214);
        room.PlacePlainSprite("processing/belt", 242, 18);
        room.PlacePlainSprite("processing/machine", 140, 18);
        // The condition is constantly true, so the machine works without any production behind it.
        room.Place(new MachineWorks(static () => true), 140, 18);
        // The piles are placed between the hopper's back and its front, so that they appear to lie
        // inside. They stand at x 78, 106 and 134, with the middle one 4 higher.
        room.PlacePlainSprite("processing/hopper-back", 106, 165, zoom: 0.94f);
        for (int i = 0; i < 3; i++)
            room.PlacePlainSprite("plants/pile-emerald", 78 + (i * 28), 232 + (i % 2 * 4), zoom: 0.85f);
        room.PlacePlainSprite("processing/hopper", 106, 165, zoom: 0.94f);
        room.PlacePlainSprite("processing/crate", 450, 17);

        // The bottles share a parent, so one tween moves the whole line along the belt.
        SceneObject bottles = room.AddChild(new SceneObject("Bottles"));
        for (int i = 0; i < 4; i++)
            bottles.PlacePlainSprite("processing/bottle", 258 + (i * BottleSpacing), 51);
        // The line travels exactly one spacing per loop: the bottle from 258 arrives at 290, where
        // the next one started. When the loop jumps back, the bottles therefore seem to go on
        // without a break. A distance other than BottleSpacing would make them jerk.
        bottles.TweenX(BottleSpacing, 0.9f).Eased(Ease.InOutSine).Looped();
    }

    private SceneObject Floor(float y) => Owner.AddChild(new SceneObject("Floor") { Y = y });

    /// <summary>
    /// The strain becomes part of the sprite names for the plants and the basket's heap, so art
    /// must exist for it. Worker positions give the x of the feet within the row.
    /// </summary>
    private void BuildRow(SceneObject row, string strain, string wallPiece, params ReadOnlySpan<(string Look, float X)> workers)
    {
        row.PlacePlainSprite("growroom/wall", Left, 0);
        row.PlacePlainSprite("growroom/lamp", 156, ShopLayout.RowHeight);
        row.PlacePlainSprite("growroom/lamp", 316, ShopLayout.RowHeight);
        row.PlacePlainSprite(wallPiece, 63, 121);
        // Workers come before the table and its plants, so that they stand behind them.
        foreach ((string look, float x) in workers)
            AddPerson(row, look, "trim", new Vector2(x, TableLayout.FeetY), 0.92f);
        row.PlacePlainSprite("growroom/table", TableLayout.Table.X, TableLayout.Table.Y);
        for (int i = 0; i < TableLayout.PlantCount; i++)
            row.PlacePlainSprite($"plants/plant-{strain}", TableLayout.Plant(i).X, TableLayout.Plant(i).Y);
        row.PlacePlainSprite("growroom/basket-0", TableLayout.Basket.X, TableLayout.Basket.Y);
        row.PlacePlainSprite($"growroom/heap-{strain}-3", TableLayout.Basket.X, TableLayout.Basket.Y);
    }

    private void BuildDispensary(SceneObject room)
    {
        const float PeopleZoom = 1.18f;
        room.PlacePlainSprite("dispensary/room", Left, 0);
        room.PlacePlainSprite("dispensary/floor", Left, 0);
        room.PlacePlainSprite("dispensary/doorway", 436, 66);
        room.PlacePlainSprite("dispensary/plant-hanging", 70, 420, zoom: 0.86f);
        room.PlacePlainSprite("dispensary/lamp", 374, 404, zoom: 0.8f);
        room.PlacePlainSprite("dispensary/sign", 228, 360);
        room.Place(sign, 247, 360);
        room.PlacePlainSprite("dispensary/menu-board", 316, 282);
        for (int i = 0; i < 3; i++)
            room.PlacePlainSprite($"plants/bud-{JarStrains[i]}", 306 + (i * 24), 282, zoom: 0.8f);
        room.PlacePlainSprite("dispensary/shelf", 140, 268);
        room.PlacePlainSprite("dispensary/shelf", 140, 206);
        room.PlacePlainSprite("dispensary/shelf-short", 316, 200);
        // Eight jars fill two shelves of four. Jar 5, for example, gets x = 74 + 1 * 44 = 118 and,
        // not being among the first four, the lower shelf at 206. More than eight entries would
        // continue on the lower shelf and overlap.
        for (int i = 0; i < JarStrains.Length; i++)
            room.PlacePlainSprite($"dispensary/jar-{JarStrains[i]}", 74 + (i % 4 * 44), i < 4 ? 268 : 206);
        for (int i = 0; i < 3; i++)
            room.PlacePlainSprite($"dispensary/bin-{JarStrains[i]}", 266 + (i * 50), 200, zoom: 0.9f);

        room.PlacePlainSprite("dispensary/mat", 334, 28);
        // The clerk is placed before the counter and stands behind it, while the customers follow
        // later and stand in front.
        AddPerson(room, "clerk", "talk", new Vector2(122, 50), PeopleZoom);
        room.PlacePlainSprite("dispensary/counter", 132, 32);
        room.PlacePlainSprite("dispensary/register", 170, 96);
        room.PlacePlainSprite("dispensary/jar-rose", 80, 94, zoom: 0.86f);
        AddPerson(room, "customer-b", "pay", new Vector2(250, 26), PeopleZoom).FacesLeft = true;
        AddPerson(room, "customer-c", "idle", new Vector2(324, 26), PeopleZoom).FacesLeft = true;
        AddPerson(room, "customer-a", "idle", new Vector2(400, 26), PeopleZoom).FacesLeft = true;
    }

    private void BuildLift()
    {
        for (float y = 12; y < RoofY; y += 50)
            Owner.PlacePlainSprite("growroom/rail", Left, y);
        Owner.PlacePlainSprite("growroom/rail-base", Left, 12);
        SceneObject cart = Owner.PlacePlainSprite("growroom/cart", -12, 560).Owner;
        // The load is a child of the cart, so it rides along with the cart's tween.
        cart.PlacePlainSprite("growroom/cart-load-3", 0, 0);
        // The upper end is the floor of the upper grow room plus the cart's stop height, since
        // HeaderY less one row is where that room begins. The yoyo brings the cart back to 560.
        cart.TweenY(HeaderY - ShopLayout.RowHeight + TableLayout.CartStopY, 1.8f).Eased(Ease.InOutSine).Looped(yoyo: true);
    }

    private void BuildShell()
    {
        for (float y = 0; y < RoofY; y += 60)
        {
            Owner.PlacePlainSprite("outdoor/tower-side", Left - 22, y);
            Owner.PlacePlainSprite("outdoor/tower-side", Left + ShopLayout.Width - 2, y);
        }

        // The plants are placed before the roof, which then covers their lower ends. They stand 70
        // apart, from x 10 to 430.
        for (int i = 0; i < RoofStrains.Length; i++)
            Owner.PlacePlainSprite($"plants/plant-{RoofStrains[i]}", 10 + (i * 70), RoofY + 24);
        Owner.PlacePlainSprite("outdoor/tower-roof", ShopLayout.CenterX, RoofY - 4);
    }

    /// <summary>
    /// Everyone who should join in Cheer has to be added through here. The puppet is returned so
    /// that the caller can turn it around.
    /// </summary>
    private Puppet AddPerson(SceneObject room, string look, string clip, Vector2 feet, float zoom)
    {
        Puppet person = room.Place(new Puppet(look), feet.X, feet.Y, zoom);
        person.Play(clip);
        people.Add((person, clip));
        return person;
    }
}
