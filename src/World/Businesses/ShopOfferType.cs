namespace _Game.Scripts;

/// <summary>The sections of the shop that can be jumped to. Their numbers are kept.</summary>
public enum ShopOfferType { MoneyOffers, DiamondOffers, TicketOffers, BarbieOffer, BarbieAndKenOffer, AladdinOffer, FairyOffer, PremPackOffer }
