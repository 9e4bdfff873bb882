/*
 * Shows tags, banners and badges, then the placeholders and loaders that appear while content is
 * on its way. The banners take their picture from an inline data URI, so they draw without a
 * network. Everything is fixed sample data, with no state and no handlers.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  BADGE_MEDIUM_SIZE,
  Badge,
  Banner,
  BannerLargeImage,
  BannerSmall,
  BannerSmallBadge,
  CategoryRoundCard,
  CategoryRoundCardPlaceholder,
  FullScreenLoader,
  ProductCardPlaceholder,
  Tag,
} from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

/** One blue pixel, so that the banner needs no server. */
const PICTURE =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR4nGNwz9oKAAJiAWdXvTa5AAAAAElFTkSuQmCC';

/**
 * Returns two samples in a fragment, so that each becomes a direct child of the page and gets the
 * page's gap. Some subtitles and the round badge's text are HTML fragments and others are plain
 * strings, which shows both kinds of input.
 */
export function CardSamples() {
  return (
    <>
      <Sample title="Badges and banners">
        <SampleRow>
          <Tag relative>Ad</Tag>
          <Tag relative small>
            Ad
          </Tag>
          <Tag relative backgroundColor={Colors.highlightPrimary50}>
            2 x points
          </Tag>
        </SampleRow>
        <View style={Styles.alignSelfCenter}>
          <BannerSmall
            source={{ uri: PICTURE }}
            title="Breakfast in ten minutes"
            subtitle="<p>Bread, butter and coffee</p>"
            badge={{ text: '-20%' }}
            adCampaignTagLabel="Ad"
          />
        </View>
        <BannerLargeImage
          source={{ uri: PICTURE }}
          title="Fruit of the week"
          subtitle="<p>From farms nearby</p>"
          titleColor={Colors.white}
          badge={{ text: '3 for 2', subtext: 'until Sunday' }}
        />
        <Banner containerStyle={styles.banner}>
          <Text style={styles.bannerText}>Invite a friend and both save</Text>
          <Badge text="<p>R$ 20</p>" style={styles.badge} />
          <BannerSmallBadge light>New</BannerSmallBadge>
        </Banner>
      </Sample>
      <Sample title="Loading">
        <SampleRow>
          <CategoryRoundCard title="Bakery" />
          <CategoryRoundCardPlaceholder />
        </SampleRow>
        <View style={Styles.rowBetweenCenterItems}>
          <ProductCardPlaceholder />
          <ProductCardPlaceholder />
          <ProductCardPlaceholder />
        </View>
        <ProductCardPlaceholder horizontal />
        <View style={styles.loader}>
          <FullScreenLoader />
        </View>
      </Sample>
    </>
  );
}

/**
 * The loader's fixed height gives the full-screen loader a bounded box within the scrolling page,
 * and the hidden overflow clips it to the rounded corners. The badge's radius is half its side,
 * which makes it a circle; width, height and radius must change together.
 */
const styles = StyleSheet.create({
  loader: { height: vp(120), borderRadius: 16, overflow: 'hidden' },
  banner: { height: vp(110), justifyContent: 'center' },
  bannerText: { ...Typography.hero3, color: Colors.white, width: '55%' },
  badge: {
    width: BADGE_MEDIUM_SIZE,
    height: BADGE_MEDIUM_SIZE,
    borderRadius: BADGE_MEDIUM_SIZE / 2,
    right: vp(60),
    bottom: vp(14),
  },
});
