/*
 * Stands puppets in the world and checks their sprites, walking, blending, layering and props by
 * what they draw. Stand creates a puppet in the middle of the screen, and Drawn returns the names
 * of the drawn sprites from back to front. The tests share one DrawList with a sprite log, which
 * the garbage test switches off. Rig.Packaged supplies the looks, poses and busts, so new entries
 * there are tested without a change here.
 */
namespace Greenstack.Tests;

public sealed class PuppetTests : WorldTest
{
    private readonly DrawList picture = new() { SpriteLog = [] };

    [Fact]
    public void EveryLookInEveryPoseAndEveryAdvisorHasItsSprites()
    {
        Puppet puppet = Stand("worker");
        foreach (string look in Rig.Packaged.Figures.Keys)
        {
            puppet.Look = look;
            foreach (string pose in Rig.Packaged.Poses.Keys)
            {
                // A blend time of 0 shows the pose itself at once, not a mixture with the one
                // before.
                puppet.Strike(pose, 0);
                World.Draw(picture);
            }
        }

        foreach (BustFigure bust in Rig.Packaged.Busts.Values)
            Assert.All(bust.Moods, mood => Assert.Equal(mood, new BustPuppet(bust.Name, mood).Mood));
        // A missing sprite raises no exception here, so the log is what gives it away.
        Assert.Empty(Logged.Warnings);
    }

    [Theory]
    [InlineData("worker", 0.92f, 40)]
    [InlineData("manager-16", 1.18f, -90)]
    [InlineData("manager-07", 1, 280)]
    public void APlantedFootStaysWhereItIs(string look, float zoom, float speed)
    {
        const double Moment = 1.0 / 1000;
        string legName = $"people/{look}-leg";
        // A leg sprite made from its own pixels gets a page under its own name, by which its batch
        // can be found in the picture below.
        SpriteCatalog.Current.Add(Sprite.FromPixels(legName, 1, 1, new byte[4], new Rect(0, -1, 1, 1)));
        Puppet puppet = Stand(look);
        puppet.Owner.Zoom = zoom;
        puppet.Face(speed);
        puppet.Play("walk");
        // The camera travels with the puppet, so screen positions must be turned back into world
        // positions before the foot can be seen to stand still.
        puppet.Owner.AddChildWith(new Camera());

        List<float> soles = [];
        for (int i = 0; i < 3000; i++)
        {
            puppet.Owner.X += speed * (float)Moment;
            World.Step(Moment, picture);
            Affine leg = picture.Quads[picture.Batches.ToArray().Single(batch => batch.Page.Name == legName).First].Place;
            soles.Add(Camera.Main!.ScreenToWorld(leg.Apply(new Vector2(0, 1 - puppet.Figure.LegLength))).X);
        }

        // The foot is down half of the time. It may roll from heel to toe then, but mustn't travel with the body.
        float[] paces = [.. soles.Zip(soles.Skip(1), (a, b) => Math.Abs((b - a) / (float)Moment / speed)).Skip(1000)];
        Assert.InRange(paces.Count(pace => pace < 0.12f) / (float)paces.Length, 0.4f, 0.6f);
    }

    [Fact]
    public void AChangeOfClipInTheMiddleOfABlendMakesNoJump()
    {
        Puppet puppet = Stand("worker");
        foreach (string clip in new[] { "trim", "celebrate", "walk", "idle" })
        {
            Vector2 before = puppet.HandPosition;
            puppet.Play(clip);
            // Playing a clip must not move the hand by itself; only the frames stepped afterwards
            // may.
            Assert.Equal(0, Vector2.Distance(before, puppet.HandPosition), 0.001f);
            Step(5);
            Assert.NotEqual(before, puppet.HandPosition);
        }
    }

    [Fact]
    public void TheNearArmAndItsToolCanReachOverWhatStandsInFront()
    {
        Puppet puppet = Stand("worker");
        puppet.Owner.AddChildWith(new SpriteRenderer(SpriteCatalog.Current.Get("plants/plant-rose")) { Order = 1 });
        puppet.Play("trim", 0);
        Assert.Equal("plants/plant-rose", Drawn()[^1]);

        // The plant has order 1, so order 2 lifts the near arm and its tool above it, while the
        // head stays behind.
        puppet.NearArmOrder = 2;
        Assert.Equal(
            ["people/worker-head", "plants/plant-rose", "people/tool-shears",
                "people/worker-arm-lower", "people/worker-arm-upper"],
            Drawn()[^5..]);
    }

    /// <summary>
    /// The pose brings its own prop unless another is given, which replaces it. An open hand
    /// ignores even a given one.
    /// </summary>
    [Theory]
    [InlineData("stand", null, "people/prop-handbag")]
    [InlineData("pay", null, "people/prop-cash")]
    [InlineData("pay", "prop-bag", "people/prop-bag")]
    [InlineData("celebrate", "prop-bag", null)]
    public void AFistHoldsOneThingAndAnOpenHandNone(string pose, string? given, string? expected)
    {
        Puppet puppet = Stand("customer-b");
        puppet.Holds = given;
        puppet.Strike(pose, 0);
        // SingleOrDefault throws when two props are drawn, so this also checks that there is never
        // more than one.
        Assert.Equal(expected, Drawn().SingleOrDefault(name => name.Contains("prop-")));
    }

    [Fact]
    public void ACrowdAtWorkLeavesNoGarbage()
    {
        Puppet[] crowd = [.. Enumerable.Range(0, 20).Select(_ => Stand("worker"))];
        // The log would allocate while drawing and spoil the measurement.
        picture.SpriteLog = null;
        Work();
        Assert.Equal(0, Garbage.Of(Work));

        void Work()
        {
            for (int frame = 0; frame < 120; frame++)
            {
                // The clip changes every 20 frames, so blends in both directions are measured too.
                bool trims = frame % 40 < 20;
                foreach (Puppet puppet in crowd)
                {
                    puppet.Play(trims ? "trim" : "walk");
                    puppet.NearArmOrder = trims ? 2 : null;
                }

                World.Step(FrameSeconds, picture);
            }
        }
    }

    private Puppet Stand(string look)
    {
        Puppet puppet = World.Root.AddChildWith(new Puppet(look));
        puppet.Owner.Position = Screen.Bounds.Center;
        return puppet;
    }

    private string[] Drawn()
    {
        World.Draw(picture);
        return [.. picture.SpriteLog!.Select(entry => entry.Sprite.Name)];
    }
}
