namespace Greenstack.DesignChecker;

/// <summary>Finds sprites and texts that the tables name and the package doesn't hold.</summary>
internal static class PackageCheck
{
    public static IEnumerable<DesignProblem> Run(GameSettings settings)
    {
        string english = PackagedFiles.ReadText("texts/English.json") ?? "{}";
        Dictionary<string, string> texts = GameJson.Read<Dictionary<string, string>>(english) ?? [];
        return Missing(Sprites(settings), "sprite", name => SpriteCatalog.Current.Find(name) is not null)
            .Concat(Missing(Texts(settings), "text", texts.ContainsKey));
    }

    private static IEnumerable<DesignProblem> Missing(IEnumerable<Mention> mentions, string kind, Func<string, bool> exists) =>
        from mention in mentions
        from name in mention.Names
        where name.Length > 0 && !exists(name)
        select new DesignProblem(mention.Table, mention.Row, $"there is no {kind} \"{name}\"");

    private static IEnumerable<Mention> Sprites(GameSettings s) =>
    [
        .. s.LocationSettings.Select(row =>
            new Mention(nameof(s.LocationSettings), row.LocationId, $"UI_Body_Location Map {row.IconName}")),
        .. s.Countries.Select(row => new Mention(nameof(s.Countries), row.Id, row.CashIconName)),
        .. s.Strains.Select(row =>
            new Mention(nameof(s.Strains), row.Key, row.PlantImageName, row.BudImageName, row.PotImageName)),
        .. s.Managers.Select(row =>
            new Mention(nameof(s.Managers), row.Key, row.AvatarName, row.BoostIconName, row.Boost2IconName)),
        .. s.ConsumableBoosts.Select(row => new Mention(nameof(s.ConsumableBoosts), row.Key, row.Icon, row.CanadaIcon)),
        .. s.Goals.Select(row => new Mention(nameof(s.Goals), row.GoalId, row.IconName)),
        .. s.TournamentGoals.Select(row => new Mention(nameof(s.TournamentGoals), row.GoalId, row.IconName)),
        .. s.Events.Select(row => new Mention(nameof(s.Events), row.Key, row.IconName)),
        .. s.EventOffers.Select(row => new Mention(nameof(s.EventOffers), row.Key, row.IconName, row.HudIconName)),
        .. s.PermanentOffers.Select(row => new Mention(nameof(s.PermanentOffers), row.Key, row.IconName, row.HudIconName)),
        .. s.StoreGemOffers.Select(row => new Mention(nameof(s.StoreGemOffers), row.Key, row.IconName)),
        .. s.StoreBudOffers.Select(row => new Mention(nameof(s.StoreBudOffers), row.Key, row.Icon)),
        .. s.StorePackages.Select(row => new Mention(nameof(s.StorePackages), row.Key, row.FeatureHUDIcon)),
        .. s.DailyDeals.Select(row => new Mention(nameof(s.DailyDeals), row.Key, row.IconName)),
        .. s.AdOffers.Select(row => new Mention(nameof(s.AdOffers), row.Key, row.IconName)),
    ];

    private static IEnumerable<Mention> Texts(GameSettings s) =>
    [
        .. s.Strains.Select(row => new Mention(nameof(s.Strains), row.Key, row.Key, $"{row.Key}-description")),
        .. s.Goals.Select(row => new Mention(nameof(s.Goals), row.GoalId, row.TitleKey, row.SubTitleKey)),
        .. s.TournamentGoals.Select(row => new Mention(nameof(s.TournamentGoals), row.GoalId, row.TitleKey, row.SubTitleKey)),
        .. s.EventRewards.Select(row => new Mention(nameof(s.EventRewards), row.Key, row.TitleKey)),
    ];

    private sealed record Mention(string Table, string Row, params string[] Names);
}
