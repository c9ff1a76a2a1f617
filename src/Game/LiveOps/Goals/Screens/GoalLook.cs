namespace Greenstack.Game;

/// <summary>How a goal looks wherever it is shown.</summary>
public static class GoalLook
{
    public const string PointIcon = "Icon-Goal-Point";

    /// <summary>Shows the goal's icon, in the colour of the rarity that it asks for.</summary>
    public static void ShowGoal(this Image image, GoalState goal)
    {
        image.Sprite = goal.IconSprite ?? SpriteCatalog.Current.Get(PointIcon);
        image.Color = goal.GoalProcessor?.CustomIconColor ?? Color.White;
    }
}
